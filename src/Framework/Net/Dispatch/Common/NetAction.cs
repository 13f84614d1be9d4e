/*
 * Registers one handler for the common protocol table, and takes each decoded message through
 * three steps. The session in UserControl comes first, so that listeners which read it already see
 * the new state. Then the typed listeners on CommonMsgDispatcher get the message, and last
 * MessageEvents raises it under an event name.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.User;
using Ferrox.Net;
using Google.Protobuf;

namespace CommonGameModule;

/// <summary>Passes the messages that all games have in common to the session, and then to the listeners on <see cref="CommonMsgDispatcher"/>.</summary>
public sealed class NetAction : INetAction
{
    public override void InitAction() => RegisterHandler(ProtocolTables.CommonTable, Handle);

    private static void Handle(Message message)
    {
        var reply = message.GetData<IMessage>();
        ForwardToSession(reply);
        // Finds listeners by the runtime class, so the interface type is enough here. Exceptions
        // of listeners added with Listen are caught and logged there, so they don't prevent the
        // next step.
        CommonMsgDispatcher.Dispatch(reply);
        MessageEvents.Raise(reply);
    }

    private static void ForwardToSession(IMessage reply)
    {
        var session = UserControl.I;
        // There is no default case: a message of another class leaves the session alone, but still
        // reaches the listeners.
        switch (reply)
        {
            case SC_SYS_HEARTBEAT heartbeat:
                session.SetServerTime(heartbeat.ServerTime);
                break;
            case SC_SYS_ENV environment:
                session.OnSysEnv(environment);
                break;
            case SC_SYS_OFFLINE_NTF notice:
                session.OnOfflineNtf(notice);
                break;
            case SC_LOBBY_LOGIN login:
                session.OnLobbyLogin(login);
                break;
            case SC_LOBBY_RELOGIN login:
                session.OnLobbyRelogin(login);
                break;
            case SC_MODULE_UPDATE_NTF notice:
                session.OnModuleUpdateNtf(notice);
                break;
            case SC_MODULE_ENTITY_UPDATE_NTF notice:
                session.OnModuleEntityUpdateNtf(notice);
                break;
            case SC_MODULE_ENTITY_REMOVE_NTF notice:
                session.OnModuleEntityRemoveNtf(notice);
                break;
            case SC_MODULE_EXT_UPDATE_NTF notice:
                session.OnModuleExtUpdateNtf(notice);
                break;
            case SC_PLAYER_BASIC_UPDATE_NTF notice:
                session.OnPlayerBasicUpdate(notice);
                break;
        }
    }
}
