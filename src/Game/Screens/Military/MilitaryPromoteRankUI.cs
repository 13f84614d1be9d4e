/*
 * Compares the player's current rank with the one whose id is one lower, and shows up to four
 * attributes with their increase. Refresh reads the current rank itself, so the upgrade has to be
 * done before this window opens, as MilitaryRankUI does.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the title that the player has just reached, and how much more this title gives than the title before it.</summary>
public sealed class MilitaryPromoteRankUI : UIOrderBase
{
    private const int LineCount = 4;

    public MilitaryPromoteRankUI() => Weight = 100;

    public override void Refresh()
    {
        if (MilitaryControl.I.GetCurrentMilitary() is not { } rank)
            return;
        Get<MilitaryBadge>("img_rank").Show(rank);
        Get<LocalisedText>("Text_name").Key = rank.Des;
        var before = militaryDictionary.Contain(rank.id - 1) ? MilitaryRankAttributes.Of(militaryDictionary.GetParam(rank.id - 1)!).ToDictionary() : [];
        var gains = MilitaryRankAttributes.Of(rank).Take(LineCount).ToArray();
        for (var i = 0; i < LineCount; i++)
        {
            var line = Get<PropertiesShowItem>($"PropertiesShowItem{i}");
            line.SceneObject.SetActive(i < gains.Length);
            // An attribute that the rank before didn't list counts as 0 there, so a value of 30 is
            // also an increase of 30.
            if (i < gains.Length)
                line.SetAttribute(gains[i].Kind, gains[i].Value, gains[i].Value - before.GetValueOrDefault(gains[i].Kind));
        }
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBGClose").AddClick(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
