import type { RouteLoaders } from '../core/navigation/routeLoaders';

const choiceList = () => import('./people/ChoiceList');

export const messageRoutes: RouteLoaders = {
  Message: () => import('./inbox/Message'),
  SearchMessage: () => import('./inbox/SearchMessage'),
  MessageDetail: () => import('./thread/MessageDetail'),
  MessageLogs: () => import('./thread/MessageLogs'),
  ComposeMessage: () => import('./writing/ComposeMessage'),
  ForwardConversation: () => import('./writing/ForwardConversation'),
  BccConversation: () => import('./writing/BccConversation'),
  ReplyAll: () => import('./writing/ReplyAll'),
  ReplyChatMessage: () => import('./writing/ReplyChatMessage'),
  Thread: () => import('./writing/Thread'),
  SelectRecipients: () => import('./people/SelectRecipients'),
  UpdateRecipients: () => import('./people/UpdateRecipients'),
  MessageSelectGroup: choiceList,
  MessageSelectRole: choiceList,
  MessageSelectPrograms: () => import('./people/MessageSelectPrograms'),
};
