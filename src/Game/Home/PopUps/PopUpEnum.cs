namespace Proj_pavik;

/// <summary>The windows that can open by themselves at home. The one with the highest number opens first.</summary>
public enum PopUpEnum
{
    Guide = 1,
    Mistery = 20,
    LoginReward = 30,
    HangUp = 40,
    Activity_Piece_Baihu = 60,
    GameHistory = 80,
    GiftPack = 100,
    SevenDay = 110,
    PieceActive = 111,
    BoxReward = 150,
    FuncTip = 160,
    StarPower = 180,
    Universal = 200,
    VersionTip = 9999,
}
