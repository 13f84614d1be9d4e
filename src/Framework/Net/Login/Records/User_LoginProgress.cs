namespace CommonGameModule.Login;

/// <summary>The steps of a login, as the argument of the event <see cref="LoginEvent.LoginProgress"/>.</summary>
public enum User_LoginProgress
{
    E_CheckServerConnection_Begin = 0,
    E_CheckServerConnection_Failed = 1,
    E_CheckServerConnection_Success = 2,
    E_LoginSDK_Begin = 3,
    E_LoginSDK_Failed = 4,
    E_LoginSDK_Success = 5,
    E_LoginServer_Begin = 6,
    E_LoginServer_Failed = 7,
    E_LoginServer_Success = 8,
    E_Lobby_Connect = 9,
    E_Lobby_ConnectFailed = 10,
    E_Lobby_BeginLogin = 11,
    E_Lobby_LoginFailed = 12,
    E_Lobby_LoginSuccess = 13,
}
