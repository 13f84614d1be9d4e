/*
 * Fills the tables of the base class with fixed ids when the object is created; after that they
 * are only read. RegisterRequest takes two ids, the given one for the request and the next one for
 * its reply, while RegisterNotice takes one, for a message that the server sends unasked. An id
 * that is taken twice for server messages, or a request class registered twice, makes
 * Dictionary.Add throw, so the whole table fails to be created. The order of the calls does not
 * matter.
 */
using CommonGameModule.PbClientMsg;
using Ferrox.Net;

namespace CommonGameModule;

/// <summary>The ids of the common messages, which the servers of all games know.</summary>
public sealed class ProtocolType : IProtocolType
{
    /// <summary>
    /// ProtocolTables creates its one instance in a static initializer, so an exception here
    /// appears there as a TypeInitializationException at the first use of the tables.
    /// </summary>
    public ProtocolType()
    {
        // The request is 100 and SC_SYS_HEARTBEAT becomes 101, so the next pair can begin at 102
        // at the earliest.
        RegisterRequest<CS_SYS_HEARTBEAT, SC_SYS_HEARTBEAT>(100);
        RegisterRequest<CS_SYS_ENV, SC_SYS_ENV>(102);
        // A notice has no request, so GetProtocolByType returns 0 for its class; only
        // CreateMsgByProtocol(901) leads to it.
        RegisterNotice<SC_SYS_OFFLINE_NTF>(901);

        // The replies here are 1001 and 1003, and the pairs go on without a gap up to 1007, the
        // reply of CS_MODULE_ENTITY_PAGE.
        RegisterRequest<CS_LOBBY_LOGIN, SC_LOBBY_LOGIN>(1000);
        RegisterRequest<CS_LOBBY_RELOGIN, SC_LOBBY_RELOGIN>(1002);

        RegisterRequest<CS_MODULE_GET, SC_MODULE_GET>(1004);
        RegisterRequest<CS_MODULE_ENTITY_PAGE, SC_MODULE_ENTITY_PAGE>(1006);

        RegisterRequest<CS_UPDATE_NICK, SC_UPDATE_NICK>(1020);
        RegisterRequest<CS_UPDATE_AVATAR, SC_UPDATE_AVATAR>(1022);
        // UDPATE is how the message classes themselves are spelled, so the name cannot be
        // corrected here alone.
        RegisterRequest<CS_UDPATE_SNC, SC_UDPATE_SNC>(1024);
        RegisterRequest<CS_UPDATE_STAGE, SC_UPDATE_STAGE>(1026);
        RegisterRequest<CS_UPDATE_SNCN, SC_UPDATE_SNCN>(1028);

        // The ids belong to what both sides send. If one changes only here, CreateMsgByProtocol
        // returns null for the server's reply, or the server gets a request under an id it does
        // not expect.
        RegisterRequest<CS_CLAIM_AWARD_WRAPPER, SC_CLAIM_AWARD_WRAPPER>(1048);
        RegisterRequest<CS_MULTI_AWARD, SC_MULTI_AWARD>(1050);

        RegisterRequest<CS_CONFIG_ACTIVITY, SC_CONFIG_ACTIVITY>(1070);
        RegisterRequest<CS_ACTIVITY_TIME_GET, SC_ACTIVITY_TIME_GET>(1072);

        RegisterRequest<CS_GM_ADD_GOODS, SC_GM_ADD_GOODS>(1100);
        RegisterRequest<CS_GM_CLEAN_MODULE, SC_GM_CLEAN_MODULE>(1102);
        RegisterRequest<CS_GM_PROTO_MSG, SC_GM_PROTO_MSG>(1104);

        // A group may leave ids unused: this pair takes 1110 and 1111, and the next begins at
        // 1120.
        RegisterRequest<CS_GOODS_USE_FEATURE, SC_GOODS_USE_FEATURE>(1110);

        RegisterRequest<CS_TREASURE_SKIPCD, SC_TREASURE_SKIPCD>(1120);
        RegisterRequest<CS_TREASURE_UNLOCK, SC_TREASURE_UNLOCK>(1122);
        RegisterRequest<CS_TREASURE_OPEN, SC_TREASURE_OPEN>(1124);

        RegisterRequest<CS_VIDEO_ADS, SC_VIDEO_ADS>(1140);
        RegisterRequest<CS_INTERST_ADS, SC_INTERST_ADS>(1142);

        RegisterRequest<CS_MAIL_READ, SC_MAIL_READ>(1260);
        RegisterRequest<CS_MAIL_DELETE, SC_MAIL_DELETE>(1262);

        RegisterRequest<CS_PASSPORT_REWARD, SC_PASSPORT_REWARD>(1280);
        RegisterRequest<CS_PASSPORT_UPGRADE, SC_PASSPORT_UPGRADE>(1282);
        RegisterRequest<CS_TRAFFIC_PERMIT_REWARD, SC_TRAFFIC_PERMIT_REWARD>(1284);

        // Ten pairs fill 1300 to 1319 completely, so another request of this group needs an id
        // from elsewhere.
        RegisterRequest<CS_TASK_GET_LIST, SC_TASK_GET_LIST>(1300);
        RegisterRequest<CS_TASK_UPDATE_PG, SC_TASK_UPDATE_PG>(1302);
        RegisterRequest<CS_TASK_CLAIM_REWARD, SC_TASK_CLAIM_REWARD>(1304);
        RegisterRequest<CS_TASK_CLAIM_LIVENESS, SC_TASK_CLAIM_LIVENESS>(1306);
        RegisterRequest<CS_TASK_REFRESH_ACTIVITY, SC_TASK_REFRESH_ACTIVITY>(1308);
        RegisterRequest<CS_TASK_REFRESH_GROUP, SC_TASK_REFRESH_GROUP>(1310);
        RegisterRequest<CS_TASK_ITEM_APPLY, SC_TASK_ITEM_APPLY>(1312);
        RegisterRequest<CS_TASK_ITEM_CANCEL, SC_TASK_ITEM_CANCEL>(1314);
        RegisterRequest<CS_TASK_REFRESH_SINGLE, SC_TASK_REFRESH_SINGLE>(1316);
        RegisterRequest<CS_TASK_GM_FORCE_REFRESH_ACTIVITY, SC_TASK_GM_FORCE_REFRESH_ACTIVITY>(1318);

        RegisterRequest<CS_SIGN_OF_CALENDAR, SC_SIGN_OF_CALENDAR>(1340);
        RegisterRequest<CS_SIGN_OF_ACTIVEONLY, SC_SIGN_OF_ACTIVEONLY>(1342);
        RegisterRequest<CS_SIGN_OF_ACTIVELOGIN, SC_SIGN_OF_ACTIVELOGIN>(1344);

        RegisterRequest<CS_ACHIEVEMENT_PG, SC_ACHIEVEMENT_PG>(1360);
        RegisterRequest<CS_ACHIEVEMENT_CLAIM, SC_ACHIEVEMENT_CLAIM>(1362);

        RegisterRequest<CS_STORE_PRODUCT_LIST, SC_STORE_PRODUCT_LIST>(1380);
        RegisterRequest<CS_STORE_PRODUCT_BUY, SC_STORE_PRODUCT_BUY>(1382);
        RegisterRequest<CS_STORE_MANUAL_REFRESH, SC_STORE_MANUAL_REFRESH>(1384);
        RegisterRequest<CS_STORE_PRODUCT_BATCH_BUY, SC_STORE_PRODUCT_BATCH_BUY>(1386);

        RegisterRequest<CS_RELATION_MODULE, SC_RELATION_MODULE>(1400);
        RegisterRequest<CS_RELATION_CMD, SC_RELATION_CMD>(1402);
        RegisterRequest<CS_RELATION_PRIVACY, SC_RELATION_PRIVACY>(1404);
        RegisterRequest<CS_RELATION_LOGIN, SC_RELATION_LOGIN>(1406);
        RegisterRequest<CS_RELATION_UPDATE, SC_RELATION_UPDATE>(1408);
        // The reply of CS_RELATION_UPDATE is 1409, so 1410 to 1413 are unused in this table.
        RegisterRequest<CS_RELATION_LIST, SC_RELATION_LIST>(1414);
        RegisterRequest<CS_RELATION_GM_CONTACT_CMD, SC_RELATION_GM_CONTACT_CMD>(1450);
        RegisterRequest<CS_RELATION_GM_RAND_FAKE, SC_RELATION_GM_RAND_FAKE>(1452);

        RegisterRequest<CS_PARTY_ENTER, SC_PARTY_ENTER>(1500);
        RegisterRequest<CS_PARTY_CREATE, SC_PARTY_CREATE>(1502);
        RegisterRequest<CS_PARTY_DESTROY, SC_PARTY_DESTROY>(1504);
        RegisterRequest<CS_PARTY_LIST, SC_PARTY_LIST>(1506);
        RegisterRequest<CS_PARTY_JOIN, SC_PARTY_JOIN>(1508);
        RegisterRequest<CS_PARTY_QUIT, SC_PARTY_QUIT>(1510);
        RegisterRequest<CS_PARTY_INFO, SC_PARTY_INFO>(1512);
        RegisterRequest<CS_PARTY_PLAYER_LIST, SC_PARTY_PLAYER_LIST>(1514);
        RegisterRequest<CS_PARTY_NOTICE, SC_PARTY_NOTICE>(1516);
        RegisterRequest<CS_PARTY_KICK_OUT, SC_PARTY_KICK_OUT>(1518);
        RegisterRequest<CS_PARTY_JOIN_LIMIT, SC_PARTY_JOIN_LIMIT>(1520);
        RegisterRequest<CS_PARTY_DUTY_UPDATE, SC_PARTY_DUTY_UPDATE>(1522);
        // The three notices stand on odd ids between the pairs: 1523 is the last reply before
        // them, and 1530 begins the next pair. Each takes one id, so 1524, 1526 and 1528 remain
        // unused.
        RegisterNotice<SC_PARTY_ITEM_CHANGE>(1525);
        RegisterNotice<SC_PARTY_INFO_CHANGE>(1527);
        RegisterNotice<SC_PARTY_BEEN_KICKED_OUT>(1529);
        RegisterRequest<CS_PARTY_DONATE, SC_PARTY_DONATE>(1530);
        RegisterRequest<CS_PARTY_RANK_LIST, SC_PARTY_RANK_LIST>(1532);
        RegisterRequest<CS_PARTY_FUNDING_LIST, SC_PARTY_FUNDING_LIST>(1540);
        RegisterRequest<CS_PARTY_FUNDING_REQUEST, SC_PARTY_FUNDING_REQUEST>(1542);
        RegisterRequest<CS_PARTY_FUNDING_RESPONSE, SC_PARTY_FUNDING_RESPONSE>(1544);
        RegisterRequest<CS_PARTY_FUNDING_END, SC_PARTY_FUNDING_END>(1546);
        RegisterRequest<CS_PARTY_TECH_LIST, SC_PARTY_TECH_LIST>(1554);
        RegisterRequest<CS_PARTY_LOGIN, SC_PARTY_LOGIN>(1580);
        RegisterRequest<CS_PARTY_FB_LIST, SC_PARTY_FB_LIST>(1600);
        RegisterRequest<CS_PARTY_FB_FINISH, SC_PARTY_FB_FINISH>(1602);

        // These requests have odd ids, unlike the others in this table, so their replies are even:
        // 1702, 1704 and 1706. An even id added between them would collide with a reply.
        RegisterRequest<CS_CHAT_LOGIN, SC_CHAT_LOGIN>(1701);
        RegisterRequest<CS_CHAT_MSG_PUBLISH, SC_CHAT_MSG_PUBLISH>(1703);
        RegisterRequest<CS_CHAT_LOGIN_COMPLETE, SC_CHAT_LOGIN_COMPLETE>(1705);

        RegisterRequest<CS_SOCIAL_LOGIN, SC_SOCIAL_LOGIN>(1800);
        RegisterRequest<CS_SOCIAL_MAIL_LIST, SC_SOCIAL_MAIL_LIST>(1802);
        RegisterRequest<CS_SOCIAL_MAIL_READ, SC_SOCIAL_MAIL_READ>(1804);
        RegisterRequest<CS_SOCIAL_MAIL_ATTACHMENT, SC_SOCIAL_MAIL_ATTACHMENT>(1806);
        RegisterRequest<CS_SOCIAL_MAIL_REMOVE, SC_SOCIAL_MAIL_REMOVE>(1808);
        // The reply before is 1809, so the notice can take 1810, and the next one 1811, because
        // neither needs an id for a partner.
        RegisterNotice<SC_SOCIAL_MAIL_UPDATE_NTF>(1810);
        RegisterNotice<SC_SOCIAL_MAIL_REMOVE_NTF>(1811);

        // From here on there are only notices, which may follow each other directly. A request
        // registered at 9000 would throw, because its reply would need 9001.
        RegisterNotice<SC_MODULE_UPDATE_NTF>(9000);
        RegisterNotice<SC_MODULE_ENTITY_UPDATE_NTF>(9001);
        RegisterNotice<SC_MODULE_ENTITY_REMOVE_NTF>(9002);
        RegisterNotice<SC_MODULE_EXT_UPDATE_NTF>(9003);
        RegisterNotice<SC_TASK_UPDATE_NTF>(9007);
        RegisterNotice<SC_TASK_REMOVE_NTF>(9008);
        RegisterNotice<SC_AWARDS_LIST_NTF>(9010);
        RegisterNotice<SC_CONFIG_ACTIVITY_NTF>(9012);
        RegisterNotice<SC_RELATION_CONTACT_UPDATE_NTF>(9013);
        RegisterNotice<SC_RELATION_EVENT_ADD_NTF>(9014);
        RegisterNotice<SC_PRODUCT_UPDATE_NTF>(9015);
        RegisterNotice<SC_PRODUCT_REMOVE_NTF>(9016);
        RegisterNotice<SC_PLAYER_GOODS_UPDATE_NTF>(9100);
        RegisterNotice<SC_PLAYER_BASIC_UPDATE_NTF>(9101);
        RegisterNotice<SC_PLAYER_ANALYSIS_UPDATE_NTF>(9102);
        RegisterNotice<SC_CHAT_MSG_NTF>(9200);
        // The highest id of this table, well within ushort. The id of a reply is cast back to
        // ushort, so a request at 65535 would wrap to 0.
        RegisterNotice<SC_ROUTE_CLOSE_NTF>(9999);
    }
}
