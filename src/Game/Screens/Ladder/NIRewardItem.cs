/*
 * Draws a step of the pass from the provider that OnCreate has stored. OnRenderer compares the
 * player's highest level with the step, then runs ShowTrackRewards once for each track. The item
 * keeps no state of the step, so a change shows only when the row is rendered again.
 */
using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A step of the ladder's pass, with its free reward and the rewards of the second track.</summary>
public sealed class NIRewardItem : DynamicBaseItem
{
    private const int ClaimableState = 1;
    private const int ClaimedState = 2;

    private DynamicListProvider<NewInfinityPass> provider = null!;

    public override void OnCreate(IDynamicListProvider provider) => this.provider = (DynamicListProvider<NewInfinityPass>)provider;

    public override void OnRenderer(int index)
    {
        var step = provider.GetData(index);
        // The level itself counts: with passLv 30, the step is reached at 30 but not at 29.
        var isReached = NewInfinityControl.I.GetNIMaxLevel() >= step.passLv;
        Get<Text>("Txt_Lv").Content = $"{step.passLv}";
        Get<KitIndicator>("Step").IsLit = Get<KitIndicator>("Line").IsLit = isReached;
        Get("Img_Mask").SetActive(!isReached);
        ShowTrackRewards(step, isFree: true, "Content_Free", step.FreeRewards, "Img_BG2", "Txt_Free");
        ShowTrackRewards(step, isFree: false, "Content_Reward", step.PayRewards, "Img_BG3", "Txt_Pay");
    }

    private void ShowTrackRewards(NewInfinityPass step, bool isFree, string cells, int[] pairs, string ground, string name)
    {
        var rewards = TempDataManager.SplitRewards(pairs);
        var state = NewInfinityControl.I.GetPassRewardState(step.id, isFree);
        Cells<BoxRewardItem>(cells, "BoxRewardItem").Show(rewards, isTaken: state == ClaimedState);
        // Lit only while the reward waits to be taken, so it goes dark again in state 2.
        Get<KitIndicator>(ground).IsLit = state == ClaimableState;
        // A name is shown only for a single reward. With none or several, the text is emptied,
        // which also removes the name from an earlier step.
        Get<Text>(name).Content = rewards is [var only] ? LangText.GetText(STRItemDictionary.GetParam(only.ID)?.Name) : "";
    }
}
