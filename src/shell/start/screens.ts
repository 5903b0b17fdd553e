/** One piece of code, read while the splash is shown. */
export { UpdateRegistrationKeys } from '../keys/UpdateRegistrationKeys';
export { Updatepassword as UpdatePassword } from '../password/Updatepassword';
export { UserRoutes } from '../routes/UserRoutes';
export { AuthRoutes } from '../signIn/AuthRoutes';
export { Login } from '../signIn/Login';
export { MFAScreen } from '../signIn/MFAScreen';
