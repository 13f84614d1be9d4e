namespace Proj_pavik;

/// <summary>The stages of a load; the first loading window shows the text whose key is the stage's name.</summary>
public enum GameLoadEnum
{
    ES_Loading = -1,
    ES_StartGame = 0,
    ES_ConnectServer = 1,
    ES_Login = 2,
    ES_LoginFail = 3,
    ES_LoadMainAssets = 4,
    ES_Home = 11,
    ES_FirstBattle = 21,
}
