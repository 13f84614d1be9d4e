namespace Proj_pavik.UI.MainMenu;

/// <summary>The base of windows that show a waiting reward, and the person who has promised it.</summary>
public abstract class PromisedRewardUI : UIOrderBase
{
    protected PromisedRewardUI() => Weight = 65;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Image").AddClick(CloseSelf);
        Get<Button>("Close").AddClick(CloseSelf);
    }

    /// <param name="slot">The slot where the reward waits.</param>
    /// <param name="promise">The event, with the person who has promised the reward and that person's words.</param>
    protected void ShowPromise(int slot, ExEvent promise, string rewards = "Content_Reward")
    {
        Cells<BoxRewardItem>(rewards, "BoxRewardItem").Show(ExploreSystemControl.EventOnGoingCtrl.GetCDBoxReward(slot));
        gameObject.GetComponent<EventElement_Npc>()!.InitEvent(promise);
        gameObject.GetComponent<EventElement_Tip>()!.InitEvent(promise);
    }
}
