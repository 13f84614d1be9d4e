/*
 * Picks an event name and at most one argument by the class of a message, and sends them over a
 * string-keyed bus. Raise treats two classes itself, and GetEvent supplies the name and argument
 * for the others. Listeners find these events only by the exact string, so a changed name silently
 * cuts them off.
 */
using CommonGameModule.PbClientMsg;
using Google.Protobuf;

namespace CommonGameModule;

/// <summary>
/// Sends each message of the server also as a named event.
/// Some of these events carry only a part of the message, so features use <see cref="CommonMsgDispatcher.Listen"/> instead.
/// </summary>
public static class MessageEvents
{
    public static void Raise(IMessage message)
    {
        switch (message)
        {
            // Goes to the bus for the game's own events, so named listeners on CommonMsgDispatcher
            // don't get it.
            case SC_PARTY_FUNDING_END:
                MsgDispatcher.SendMessage(GetDefaultEventName(message), message);
                break;
            // Sent without data: the handlers get null instead of an argument array.
            case SC_MODULE_ENTITY_REMOVE_NTF:
                CommonMsgDispatcher.SendMessage("SetActivityEntityRemove");
                break;
            default:
                var (key, argument) = GetEvent(message);
                // The argument is typed as object, so params wraps it in an array of one, and
                // handlers read args[0].
                CommonMsgDispatcher.SendMessage(key, argument);
                break;
        }
    }

    /// <summary>
    /// Uses the short name without the package, so SC_PARTY_LOGIN gives
    /// "CommonGameModule_SC_PARTY_LOGIN". Messages of the same name in two packages would share one
    /// event.
    /// </summary>
    private static string GetDefaultEventName(IMessage message) => "CommonGameModule_" + message.Descriptor.Name;

    private static (string Key, object Argument) GetEvent(IMessage message) => message switch
    {
        SC_SYS_ENV => ("CommonGameModule_User_RegisterTime", message),
        SC_UDPATE_SNC update => (GetDefaultEventName(message), update.Key),
        SC_MULTI_AWARD => ("CommonModule_SC_MULTI_AWARD", message),
        SC_TASK_GET_LIST => ("CommonGameModule_TASK_GET_LIST", message),
        SC_TASK_UPDATE_PG => ("CommonGameModule_Task_SC_TASK_UPDATE_PG", message),
        SC_TASK_CLAIM_REWARD => ("CommonGameModule_TASK_CLAIM_REWARD", message),
        SC_TASK_UPDATE_NTF => ("CommonGameModule_TASK_UPDATE_NTF", message),
        SC_TASK_REMOVE_NTF => ("CommonGameModule_TASK_REMOVE_NTF", message),
        SC_STORE_PRODUCT_LIST => ("CommonGameModule_Store_Recv_STORE_PRODUCT_LIST", message),
        SC_STORE_MANUAL_REFRESH refresh => ("CommonGameModule_Store_Recv_STORE_MANUAL_REFRESH", refresh.StoreId),
        SC_PRODUCT_UPDATE_NTF => ("CommonGameModule_Store_RecvPRODUCT_Update", message),
        SC_PARTY_CREATE => ("CommonGameModule_PARTY_CREATE", message),
        SC_PARTY_LIST => ("CommonGameModule_PARTY_LIST_Update", message),
        SC_PARTY_INFO party => (GetDefaultEventName(message), party.Info),
        SC_PARTY_ITEM_CHANGE => ("CommonGameModule_PARTY_ITEM_CHANGE", message),
        SC_CONFIG_ACTIVITY_NTF activity => ("CommonActivity_ConfigUpdate", activity.Data),
        SC_PLAYER_ANALYSIS_UPDATE_NTF analysis => (User.GlobalEventType.CommonGameModule_StatistUpdate, analysis.Data),
        _ => (GetDefaultEventName(message), message),
    };
}
