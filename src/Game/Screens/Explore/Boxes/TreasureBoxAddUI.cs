/*
 * Lists the three grades of treasure box with the owned count and the opening time, and puts the
 * chosen one into a place through TreasureBoxControl. Grades run from 1 to GradeCount, and the
 * same number completes the node names and selects the table row.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player chooses a treasure box to put into a free place.</summary>
public sealed class TreasureBoxAddUI : UIOrderBase
{
    private const int GradeCount = 3;
    private static readonly Color MissingBoxColor = Color.FromBytes(75, 75, 75);

    public TreasureBoxAddUI() => Weight = 100;

    public override void Refresh()
    {
        for (var grade = 1; grade <= GradeCount; grade++)
        {
            var owned = GetOwnedBoxCount(grade);
            Get("txt" + grade).SetActive(owned > 0);
            Get<Text>("txt" + grade).Content = Utils_String.GetNumber(owned);
            Get<Image>("boximg_" + grade).Color = owned > 0 ? ColorConst.White : MissingBoxColor;
            Get<Text>("Time" + grade).Content = DateTools.SecondToHoursWithoutSecond(ExploreBoxDictionary.GetParam(grade)?.activity ?? 0);
        }

        RedDotCtr.I.NotifyAll(RedDotType.ExploreTreaureBox_canput);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        for (var i = 1; i <= GradeCount; i++)
        {
            // The handler needs its own copy. All handlers would share the loop variable, which is
            // 4 once the loop has ended.
            var grade = i;
            Get<Button>("btn_add" + grade).AddClick(() => AddBox(grade));
        }
    }

    private static int GetOwnedBoxCount(int grade) => UserItemControl.I.GetItemNum(TreasureBoxControl.GetBoxItemId(grade));

    /// <summary>
    /// The box is placed first and the item is used up only if a place was found, so NoTrench costs
    /// the player nothing. The ItemWay values of the grades must be consecutive: grade 1 adds 0,
    /// grade 3 adds 2.
    /// </summary>
    private void AddBox(int grade)
    {
        if (GetOwnedBoxCount(grade) < 1)
            EasyFunction.ShowMessage(LangText.GetText("ExBoxtip0"));
        else if (TreasureBoxControl.I.AddTreasureBox(grade) != TreasureBoxControl.NoTrench)
            UserItemControl.I.TryUseItem(ItemWay.消耗_普通探索宝箱 + grade - 1, TreasureBoxControl.GetBoxItemId(grade), 1, showLack: true);
        Refresh();
    }
}
