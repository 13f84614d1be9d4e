namespace CommonGameModule.User;

/// <summary>The modules into which the server divides the player's data, by their names on the server.</summary>
public enum ModuleNameType
{
    player_basic = 1,
    player_goods = 2,
    player_treasure = 3,
    player_passport = 4,
    player_task_activity = 5,
    player_snc = 6,
    player_mail = 7,
    player_novice_task = 8,
    player_sign_calendar = 9,
    player_sign_activeonly = 10,
    player_sign_activelogin = 11,
    player_analysis = 12,
    player_analysis_today = 13,
    player_achievement = 14,
    player_notice = 15,
    player_resident_store = 16,
    player_cd_store = 17,
    player_random_store = 18,
    player_store = 19,
    player_player = 20,
    player_chatting = 21,
    player_traffic_permit = 22,
}
