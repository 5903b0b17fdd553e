/*
 * Ties each message screen's route name to the component that draws it, in one table whose keys
 * `satisfies` checks against FeatureScreens without losing their exact names.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import ChoiceList from './people/ChoiceList';
import Message from './inbox/Message';
import SearchMessage from './inbox/SearchMessage';
import MessageDetail from './thread/MessageDetail';
import MessageLogs from './thread/MessageLogs';
import ComposeMessage from './writing/ComposeMessage';
import ForwardConversation from './writing/ForwardConversation';
import BccConversation from './writing/BccConversation';
import ReplyAll from './writing/ReplyAll';
import ReplyChatMessage from './writing/ReplyChatMessage';
import Thread from './writing/Thread';
import SelectRecipients from './people/SelectRecipients';
import UpdateRecipients from './people/UpdateRecipients';
import MessageSelectPrograms from './people/MessageSelectPrograms';

/**
 * Two routes, MessageSelectGroup and MessageSelectRole, lead to the same ChoiceList, so a change
 * to it shows on both. The other keys are shorthand, which means that renaming an import also
 * renames its route.
 */
export const messageRoutes = {
  Message,
  SearchMessage,
  MessageDetail,
  MessageLogs,
  ComposeMessage,
  ForwardConversation,
  BccConversation,
  ReplyAll,
  ReplyChatMessage,
  Thread,
  SelectRecipients,
  UpdateRecipients,
  MessageSelectGroup: ChoiceList,
  MessageSelectRole: ChoiceList,
  MessageSelectPrograms,
} satisfies FeatureScreens;
