/*
 * Builds text, star and skill components by hand under a node of the UI module and checks what
 * they write into their texts and images. Each test makes its parts through the Create helpers,
 * calls the setters directly and compares the contents, sprite names or heights that result. The
 * parts need the running UI module, so the player run must exist before the first part is created,
 * and Dispose ends it after each case.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class AttributeLineTests : IDisposable
{
    private const int SureAimSkillId = 1003;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(1, "Critical hits 12.5%|", "Critical hits  12.5%<color=\"#6adb33\"> (+2.0%)</color>|")]
    [InlineData(2, "Critical hits|12.5%", "Critical hits|12.5%<color=\"#6adb33\"> (+2.0%)</color>")]
    [InlineData(3, "Critical hits|12.5%|", "Critical hits|2.0%|12.5%")]
    public void AnAttributeFillsAllTextsOfItsLine(int texts, string plain, string gained)
    {
        // The value is in tenths of a percent, so 125 reads 12.5% and the gain of 20 reads 2.0%.
        // The number of texts decides the layout: with three, the gain has the second text to
        // itself and the value moves to the third.
        var line = CreatePart().AddComponent<PropertiesShowItem>();
        line.text = CreateText();
        line.text2 = texts > 1 ? CreateText() : null;
        line.text3 = texts > 2 ? CreateText() : null;
        line.SetAttribute(EquipmentEnum.CritPer, 125);
        Assert.Equal(plain, ReadTexts());
        line.SetAttribute(EquipmentEnum.CritPer, 125, 20);
        Assert.Equal(gained, ReadTexts());
        line.SetAttrAttributeWithPercent(EquipmentEnum.HP, 150, 1251);
        Assert.Equal("Health +150% (+1,251)", line.text.Content);

        string ReadTexts() => $"{line.text.Content}|{line.text2?.Content}{(texts > 2 ? "|" : "")}{line.text3?.Content}";
    }

    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(5, 5, "icon_xingxing1")]
    [InlineData(7, 2, "icon_xingxing3")]
    public void StarsAboveFiveReplaceTheFirstFiveIcons(int star, int lit, string sprite)
    {
        // Five icons have to show up to ten stars. With 7, the 7 - 5 = 2 stars above five light
        // two icons with another sprite. SetStar leaves the other three out of the images found,
        // while SetStarWithUnActive shows them with the unlit sprite.
        var row = CreateStarItem(5);
        row.SetStar(star);
        Assert.Equal(Enumerable.Repeat(sprite, lit), GetSpriteNames(row));
        row.SetStarWithUnActive(star);
        Assert.Equal([.. Enumerable.Repeat(sprite, lit), .. Enumerable.Repeat("zhanji_xingxing0", 5 - lit)], GetSpriteNames(row));
    }

    [Fact]
    public void RankTicksAreCentredInTheirRow()
    {
        // Six ticks in twenty places leave 14 free, seven on each side, so the first tick is at
        // index 7. Indexes end at 19, and 20 gives null.
        var row = CreateStarItem(20);
        row.SetMilitaryLv(3, 6, 255);
        Assert.Equal([.. Enumerable.Repeat("icon_kedu2", 3), .. Enumerable.Repeat("icon_kedu1", 3)], GetSpriteNames(row));
        Assert.True(row.GetStarByIndex(7)!.SceneObject.ActiveSelf);
        Assert.Null(row.GetStarByIndex(20));
    }

    [Fact]
    public void ASkillItemGrowsWithItsDescription()
    {
        var skill = CreatePart().AddComponent<SkillItem>();
        (skill.nameText, skill.desText) = (CreateText(), CreateText().AddComponent<LangText>());
        // The height is read before the skill is set, because the setter returns only the growth.
        // Old height plus growth must equal the new height.
        var height = skill.GetBuffSizeY();
        var grown = skill.SetSkillWithoutBestFit(EquipmentBuffDictionary.GetParam(SureAimSkillId)!);
        player.Game.RunFrames(2);
        var words = skill.desText.GetComponent<Text>()!;
        Assert.Equal(("Sure Aim", "10% more critical hits for the whole battle.", false), (skill.nameText.Content, words.Content, words.BestFit));
        Assert.Equal((words.PreferredHeight + skill.nameText.PreferredHeight, height + grown), (grown, skill.GetBuffSizeY()));
    }

    [Fact]
    public void AnUnreachedStarStepIsPale()
    {
        var step = CreatePart().AddComponent<StepShowItem>();
        (step.Stars, step.info) = (CreateStarItem(5), CreateText());
        var row = PlayerShipDictionary.GetParam(50302)!;
        // The returned height must match both the preferred height of the text and the height of
        // the step itself.
        var height = step.InitItem(isReached: true, 3, row);
        Assert.Equal((height, height), (step.info.PreferredHeight, step.SceneObject.RectTransform.Height));
        Assert.Equal((LangText.GetText(row.EvolveDesc), Color.White), (step.info.Content, step.info.Color));
        step.InitItem(isReached: false, 3, row);
        Assert.Equal(Color.FromBytes(113, 144, 184), step.info.Color);
    }

    private static SceneObject CreatePart() => new("part", FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage)), hasRect: true);

    private static Text CreateText() => CreatePart().AddComponent<Text>();

    private static StarItem CreateStarItem(int images)
    {
        // The images are already children when StarItem is added, so it finds them whenever it
        // looks.
        var row = CreatePart();
        for (var i = 0; i < images; i++)
            new SceneObject("image", row.Transform, hasRect: true).AddComponent<Image>();
        return row.AddComponent<StarItem>();
    }

    private IEnumerable<string?> GetSpriteNames(StarItem row)
    {
        // Frames must pass before sprites are read. An image without a sprite gives null, which
        // fails the comparison.
        player.Game.RunFrames(10);
        return row.SceneObject.GetComponentsInChildren<Image>().Select(static image => image.Sprite?.Name);
    }
}
