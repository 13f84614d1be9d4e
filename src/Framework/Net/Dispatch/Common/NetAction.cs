using CommonGameModule.PbClientMsg;
using CommonGameModule.User;
using Ferrox.Net;
using Google.Protobuf;

namespace CommonGameModule;

/// <summary>Hands what the common services send to the session, or to all who listen for it on <see cref="CommonMsgDispatcher"/>.</summary>
public sealed class NetAction : INetAction
{
    public override void InitAction() => HandleAll(NetManager.CommonIds, Handle);

    private static void Handle(Message message)
    {
        switch (message.GetData<IMessage>())
        {
            case SC_SYS_HEARTBEAT reply:
                UserControl.I.SetServerTime(reply.ServerTime);
                break;
            case SC_SYS_ENV reply:
                UserControl.I.OnSysEnv(reply);
                CommonMsgDispatcher.SendMessage("CommonGameModule_User_RegisterTime", reply);
                break;
            case SC_SYS_OFFLINE_NTF notice:
                UserControl.I.OnOfflineNtf(notice);
                break;
            case SC_LOBBY_LOGIN reply:
                UserControl.I.OnLobbyLogin(reply);
                break;
            case SC_LOBBY_RELOGIN reply:
                UserControl.I.OnLobbyRelogin(reply);
                break;
            case SC_MODULE_UPDATE_NTF notice:
                UserControl.I.OnModuleUpdateNtf(notice);
                break;
            case SC_MODULE_ENTITY_UPDATE_NTF notice:
                UserControl.I.OnModuleEntityUpdateNtf(notice);
                break;
            case SC_MODULE_ENTITY_REMOVE_NTF notice:
                UserControl.I.OnModuleEntityRemoveNtf(notice);
                CommonMsgDispatcher.SendMessage("SetActivityEntityRemove");
                break;
            case SC_MODULE_EXT_UPDATE_NTF notice:
                UserControl.I.OnModuleExtUpdateNtf(notice);
                break;
            case SC_PLAYER_BASIC_UPDATE_NTF notice:
                UserControl.I.OnPlayerBasicUpdate(notice);
                break;
            case SC_PARTY_FUNDING_END reply:
                MsgDispatcher.SendMessage(UsualKey(reply), reply);
                break;
            case var reply when !IsForNobody(reply):
                var (key, argument) = EventOf(reply);
                CommonMsgDispatcher.SendMessage(key, argument);
                break;
        }
    }

    private static string UsualKey(IMessage reply) => CommonMsgDispatcher.MessageKey + reply.Descriptor.Name;

    private static (string Key, object Argument) EventOf(IMessage reply) => reply switch
    {
        SC_UDPATE_SNC update => (UsualKey(reply), update.Key),
        SC_MULTI_AWARD => ("CommonModule_SC_MULTI_AWARD", reply),
        SC_TASK_GET_LIST => ("CommonGameModule_TASK_GET_LIST", reply),
        SC_TASK_UPDATE_PG => ("CommonGameModule_Task_SC_TASK_UPDATE_PG", reply),
        SC_TASK_CLAIM_REWARD => ("CommonGameModule_TASK_CLAIM_REWARD", reply),
        SC_TASK_UPDATE_NTF => ("CommonGameModule_TASK_UPDATE_NTF", reply),
        SC_TASK_REMOVE_NTF => ("CommonGameModule_TASK_REMOVE_NTF", reply),
        SC_STORE_PRODUCT_LIST => ("CommonGameModule_Store_Recv_STORE_PRODUCT_LIST", reply),
        SC_STORE_MANUAL_REFRESH refresh => ("CommonGameModule_Store_Recv_STORE_MANUAL_REFRESH", refresh.StoreId),
        SC_PRODUCT_UPDATE_NTF => ("CommonGameModule_Store_RecvPRODUCT_Update", reply),
        SC_PARTY_CREATE => ("CommonGameModule_PARTY_CREATE", reply),
        SC_PARTY_LIST => ("CommonGameModule_PARTY_LIST_Update", reply),
        SC_PARTY_INFO party => (UsualKey(reply), party.Info),
        SC_PARTY_ITEM_CHANGE => ("CommonGameModule_PARTY_ITEM_CHANGE", reply),
        SC_CONFIG_ACTIVITY_NTF activity => ("CommonActivity_ConfigUpdate", activity.Data),
        SC_PLAYER_ANALYSIS_UPDATE_NTF analysis => (User.GlobalEventType.CommonGameModule_StatistUpdate, analysis.Data),
        _ => (UsualKey(reply), reply),
    };

    // Their news comes by other messages; these only allow the next request.
    private static bool IsForNobody(IMessage reply) => reply is SC_MODULE_GET or SC_UPDATE_NICK or SC_UPDATE_AVATAR or SC_UPDATE_STAGE or SC_CONFIG_ACTIVITY
        or SC_GM_ADD_GOODS or SC_GM_CLEAN_MODULE or SC_GM_PROTO_MSG
        or SC_TREASURE_SKIPCD or SC_TREASURE_UNLOCK or SC_TREASURE_OPEN or SC_VIDEO_ADS or SC_INTERST_ADS
        or SC_PASSPORT_REWARD or SC_PASSPORT_UPGRADE or SC_TRAFFIC_PERMIT_REWARD
        or SC_TASK_CLAIM_LIVENESS or SC_TASK_REFRESH_ACTIVITY or SC_TASK_REFRESH_GROUP or SC_TASK_ITEM_APPLY or SC_TASK_ITEM_CANCEL
        or SC_TASK_REFRESH_SINGLE or SC_TASK_GM_FORCE_REFRESH_ACTIVITY
        or SC_SIGN_OF_CALENDAR or SC_SIGN_OF_ACTIVEONLY or SC_SIGN_OF_ACTIVELOGIN or SC_ACHIEVEMENT_PG
        or SC_STORE_PRODUCT_BUY or SC_STORE_PRODUCT_BATCH_BUY or SC_AWARDS_LIST_NTF or SC_PRODUCT_REMOVE_NTF or SC_PLAYER_GOODS_UPDATE_NTF;
}
