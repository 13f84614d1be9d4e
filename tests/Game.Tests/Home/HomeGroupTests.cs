using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class HomeGroupTests : IDisposable
{
    private const int Settled = 30;

    private readonly PlayerRun player = new();

    private static CommenEnterItem Crew => WindowHands.Find<UserStateUI>()!.Get<CommenEnterItem>("CommenEnterItem");

    private static CommenEnterItem Offers => WindowHands.Find<UserStateUI>()!.Get<CommenEnterItem>("btn_libaoItem");

    private static (bool Crew, bool Offers) Open => (Crew.img_panal.ActiveSelf, Offers.img_panal.ActiveSelf);

    public void Dispose() => player.Dispose();

    [Fact]
    public void OneGroupIsOpenAtATime()
    {
        Assert.False(Offers.SceneObject.ActiveSelf);
        PlayDataManager.Instance.SetData(StrConst.P_M2 + HomeControl.GetUIUnlock(UIEnum.LuckyDrawUI), (int)MissionFinishState.Pass);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);

        player.Game.OpenGroup("CommenEnterItem");
        player.Game.OpenGroup("btn_libaoItem");
        player.Game.Frame(Settled);
        Assert.Equal((false, true), Open);

        // Opened again while it closes.
        player.Game.Tap(Crew.btn_activeEnter.SceneObject);
        player.Game.Tap(Offers.btn_activeEnter.SceneObject);
        player.Game.Frame(Settled);
        Assert.Equal((false, true), Open);

        // A double tap is one.
        player.Game.Tap(Offers.btn_activeEnter.SceneObject, times: 2);
        player.Game.Frame(Settled);
        Assert.Equal((false, false), Open);
        Assert.Empty(player.Game.Errors);
    }
}
