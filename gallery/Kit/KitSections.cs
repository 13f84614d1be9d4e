/*
 * Lists what the kit's pictures show: Pages groups the sections by picture, and each section holds
 * rows of samples made by KitSample and KitSamples. The properties build their samples anew
 * whenever they are read, and reading Pages builds all sections at once. Sprites of FromSprites
 * are loaded at that moment, so a missing one throws before the first page appears, while
 * templates are loaded only when a page is filled. Captions are written by hand and nothing
 * compares them with the templates, so they have to be changed together.
 */
using Proj_pavik;
using static Pavik.Gallery.KitSample;
using static Pavik.Gallery.KitSamples;
using static Proj_pavik.Currency;

namespace Pavik.Gallery;

/// <summary>The parts of the kit that the <see cref="KitExhibit"/> shows, in groups.</summary>
internal static class KitSections
{
    /// <summary>
    /// KitExhibit hands out this much gold and takes diamonds away, so the same number is a price
    /// that can be paid on PayButton and one that cannot on "Short".
    /// </summary>
    public const int SamplePrice = 1800;

    /// <summary>
    /// The item ids decide what the reward samples draw, while captions such as "Ship" are
    /// separate, so an id must stay of its caption's kind.
    /// </summary>
    private const int EquipmentItemId = 61_102;
    private const int ShipItemId = 60_001;
    private const int WingmanItemId = 70_001;
    private const int PilotItemId = 80_001;
    private const int RepairFoamItemId = 4002;
    /// <summary>
    /// Looked up in EquipmentBuffDictionary, not among the items.
    /// </summary>
    private const int LanternOathBuffId = 1001;

    /// <summary>The groups in the order of the pictures; each entry holds the groups that share a picture.</summary>
    public static IEnumerable<KitSection[]> Pages =>
    [
        [Colours, Texts, Surfaces, Buttons],
        [Cells, TabsAndBars, StepsAndSwitches],
        [AttributesAndSkills, LightEffects, WindowLayouts],
    ];

    /// <summary>
    /// Two hexadecimal digits each for red, green and blue: 0xFFC044 is drawn as 255, 192, 68 and
    /// labelled #FFC044. The values stand here as numbers and are not read from the kit.
    /// </summary>
    private static KitSection Colours => new("Colour roles",
    [
        FromColor("Go", 0xFFC044),
        FromColor("Take", 0x4FEBC0),
        FromColor("Press", 0x4560C8),
        FromColor("Alarm", 0xF0304F),
        FromColor("Lamp", 0xFFF6DF),
        FromColor("Ice", 0xF4F8FF),
        FromColor("Mist", 0xB9C8F6),
        FromColor("Hull", 0x1B2764),
        FromColor("Night", 0x070B26),
    ]);

    /// <summary>
    /// Some samples mix Latin and Chinese characters, so that both fonts of the title can be
    /// compared on one line. The number that begins a detail is the text size.
    /// </summary>
    private static KitSection Texts => new("Text: Play Bold, Noto Sans CJK SC Bold in Chinese",
    [
        TextSample("Hero", 240, 130, "75 级", "104: one number, one name"),
        TextSample("Title", 400, 90, "Lamplighter", "72: one a screen"),
        TextSample("Heading", 300, 70, "Level 点灯", "56: panels, buttons"),
        TextSample("Value", 300, 55, "Take along", "44: names, values"),
        TextSample("Sentence", 440, 45, "Opens with mission 3-10", "36: sentences"),
        TextSample("Label", 200, 38, "Attack 攻击", "30: never smaller"),
    ],
    [
        OutlinedText("Bell 点灯"),
    ]);

    /// <summary>
    /// The sizes are only examples, to which the copies are stretched. A row has to fit between the
    /// margins of KitPage: on a screen 1080 wide that is 2160 - 140 = 2020 units, of which the
    /// second row takes 1040 + 940 = 1980.
    /// </summary>
    private static KitSection Surfaces => new("Surfaces",
    [
        FromTemplate("UI/Kit/Panel", 360, 200, "Panel", "120 high or more"),
        FromTemplate("UI/Kit/Card", 300, 150, "Card", "one thing in a list"),
        FromTemplate("UI/Kit/CardLit", 300, 150, "CardLit", "chosen"),
        FromTemplate("UI/Kit/CardTake", 300, 150, "CardTake", "yours to take"),
        FromTemplate("UI/Kit/Well", 240, 110, "Well", "numbers, what is done"),
    ],
    [
        FromTemplate("UI/Kit/Toast", 1040, 128, "Toast", "a band from side to side"),
        DialogPanel("Pilots/Fennel"),
    ]);

    /// <summary>
    /// The pressed samples repeat the size and look of their neighbours, so that only the press
    /// differs. "Locked" passes no words, because Lock brings the text. The action of PayButton is
    /// empty, as nobody taps it here.
    /// </summary>
    private static KitSection Buttons => new("Buttons",
    [
        Button(440, 176, "Go", "main: 176 high, text 84", "Fly", ButtonLook.Go, static button => button.SetPrice(new UserItemData(Energy, 1))),
        Button(390, 136, "Go, pressed", "sinks 10, the glow stays", "Fight on", ButtonLook.Go, PressButton),
        Button(320, 136, "Take", "second: 136, text 56", "Take", ButtonLook.Take),
        Button(320, 136, "Take, pressed", "sinks 10", "Take", ButtonLook.Take, PressButton),
        Button(290, 116, "Plain", "third: 116, text 44", "Show", ButtonLook.Plain),
    ],
    [
        Button(280, 116, "Plain, pressed", "sinks 10", "Show", ButtonLook.Plain, PressButton),
        Button(360, 116, "Short", "cannot be paid", "Buy", ButtonLook.Plain, static button => button.SetPrice(new UserItemData(Diamonds, SamplePrice))),
        Button(360, 116, "Locked", "tells the reason", "", ButtonLook.Plain, static button => button.Lock("After 3-10")),
        FromTemplate("UI/Kit/Back", 176, 176, "Back", "lower left"),
        FromTemplate("UI/Kit/Help", 88, 88, "Help", "upper right"),
        FromTemplate<BtnItemPay>("UI/Kit/PayButton", 288, 88, "PayButton", "fourth: 88, text 40",
            static button => button.InitBtn([Gold, SamplePrice], ItemWayInfo.Default, static _ => { })),
        VideoButton("Double"),
    ]);

    /// <summary>
    /// In the first row, the number in the name and the rarity are separate arguments and have to
    /// agree, as in wpk_3 and 3. The second row changes one thing per cell. The third shows the
    /// game's own item views instead of KitCell.
    /// </summary>
    private static KitSection Cells => new("Cells: colour and lamps tell the rarity",
    [
        Cell("wpk_1", "grey", 1, "item_gold", "240"),
        Cell("wpk_2", "green", 2, "equip_engine", "Lv 8"),
        Cell("wpk_3", "blue", 3, "equip_gun", "Lv 4"),
        Cell("wpk_4", "violet", 4, "item_renown", "30"),
        Cell("wpk_5", "bright violet", 5, "item_ticket", "2"),
        Cell("wpk_6", "orange gold", 6, "item_core", "Lv 1"),
        Cell("wpk_7", "orange", 7, "ship_thistle", ""),
        Cell("wpk_8", "red", 8, "ship_anvil", ""),
    ],
    [
        Cell("Empty", "a place to fill", 0, "", ""),
        Cell("Chosen", "a ring over the cell", 2, "equip_plate", "", static cell => cell.IsChosen = true),
        Cell("Taken", "along, or home", 2, "item_repairFoam", "3", static cell => cell.HasCheckMark = true),
        Cell("New", "a badge", 1, "equip_radar", "", static cell => cell.BadgeText = "!"),
        Cell("Shadow", "what fits here", 1, "equip_gun", "", static cell => cell.ShowsIconAsShadow = true),
        Cell("Locked", "icon at 30%", 0, "equip_sight", "", static cell => cell.IsLocked = true),
        Cell("Small", "128", 1, "item_gold", "240", size: 128),
    ],
    [
        Reward("BoxRewardItem", "160, five in 880", Gold),
        Reward("Equipment", "with its school", EquipmentItemId),
        Reward("Ship", "in the colour of its class", ShipItemId),
        Reward("Wingman", "the same", WingmanItemId),
        Reward("Pilot", "a frame of his own", PilotItemId),
        SupportItem("UserItemView", "can be taken along", RepairFoamItemId),
    ]);

    /// <summary>
    /// A bar is told apart from its share whether that is enough: 0.6 counts as enough here, 0.25
    /// does not. The sprites of "Marks" have to stay in the order of the nine names in their
    /// caption, as nothing else links the two.
    /// </summary>
    private static KitSection TabsAndBars => new("Tabs, bars, numbers, marks",
    [
        HomeTabs(("Challenge", "challenge"), ("Ship", "ship"), ("Shop", "shop")),
        Tabs("Daily", "Boxes", "Packs"),
        Bar(280, "how far", 0.6f, isEnough: true),
        Bar(260, "complete", 1, isEnough: true),
        Bar(260, "too little", 0.25f, isEnough: false),
    ],
    [
        FromTemplate<KitCounter>("UI/Kit/Counter", 244, 76, "Counter", "244 x 76", static counter => counter.Show("item_gold", 84_200)),
        FromTemplate("UI/Kit/Section", 340, 52, "Section", "text 44", static heading => heading.GetComponentInChildren<Text>()!.Content = "Take along"),
        FromTemplate("UI/Kit/Flag", 130, 52, "Flag", "52 high", static flag => flag.GetComponentInChildren<Text>()!.Content = "-30%"),
        FromTemplate<KitMarkRow>("UI/Kit/Stars", 168, 56, "Stars", "56", static stars => stars.Show(2, 3)),
    ],
    [
        Entry("Tasks", "item_activity", waiting: 3),
        FromTemplate<KitBadge>("UI/Kit/Badge", 56, 56, "Badge", "worth a tap", static badge => badge.Show(3)),
        FromTemplate<KitBadge>("UI/Kit/Badge", 56, 56, "as an arrow", "could only grow", static badge => badge.IsArrow = true),
        FromSprites(54, "Marks", "Rise, Fall, Turn, Back, Close, Lock, Tick, Score, Power",
            "KitParts/MarkRise", "KitParts/MarkFall", "KitParts/MarkTurn", "Kit/MarkBack", "Kit/MarkClose", "Kit/Lock",
            "KitParts/KitTick", "KitParts/MarkScore", "KitParts/MarkPower"),
    ]);

    /// <summary>
    /// The second HarbourBuoy has no ready action, so it shows the template's own state beside the
    /// lit one. The two portraits lie on either side of the size 200 that the caption names. The
    /// range 1 to 6 yields the sprites MatchRank1 to MatchRank6.
    /// </summary>
    private static KitSection StepsAndSwitches => new("Steps, switches, people, places",
    [
        StepPath("12", "13"),
        FromTemplate<KitMarkRow>("UI/Kit/Steps", 400, 64, "Steps", "a row: strength, tries", static steps => steps.Show(3, 5)),
        Lantern("Shake", isOn: true),
        Lantern("Music", isOn: false),
        FromTemplate<KitIndicator>("UI/Kit/HarbourBuoy", 172, 200, "HarbourBuoy", "a stretch of a lane", static buoy => buoy.IsLit = true),
        FromTemplate("UI/Kit/HarbourBuoy", 172, 200, "HarbourBuoy", "still dark"),
    ],
    [
        Portrait(230, "the large drawing from 200 on", isChosen: true),
        Portrait(128, "small", isChosen: false),
        FromSprites(130, "Rank1 to Rank3", "places", "KitParts/Rank1", "KitParts/Rank2", "KitParts/Rank3"),
        FromSprites(150, "MatchRank1 to MatchRank6", "Errand Runner to Voice of Pavik",
            [.. Enumerable.Range(1, 6).Select(static rank => $"MatchRanks/MatchRank{rank}")]),
    ],
    [
        FromSprites(216, "HudButton", "over the fight, 160", "KitParts/HudButton"),
        FromTemplate("UI/Kit/GuideRing", 190, 150, "GuideRing", "around what the guide shows"),
        FromSprites(64, "MarkNow", "where things stand on a bar", "KitParts/MarkNow"),
        FromSprites(64, "MarkHelp, ad, MarkEdit, MarkCopy", "rules; a film is the price",
            "KitParts/MarkHelp", "Icon_pub/ad", "KitParts/MarkEdit", "KitParts/MarkCopy"),
    ]);

    /// <summary>
    /// The three attribute templates share one component, and the second number means something
    /// else in each: 38 is the gain in AttributeGain, 1278 the value reached in AttributeStep,
    /// which is 1240 + 38.
    /// </summary>
    private static KitSection AttributesAndSkills => new("What things are and can",
    [
        ItemFacts("names of every colour, on a dark ground", Diamonds),
        FromTemplate<PropertiesShowItem>("UI/Kit/Attribute", 904, 60, "Attribute", "36 and 44", static line => line.SetAttribute(EquipmentEnum.HP, 5600)),
    ],
    [
        FromTemplate<PropertiesShowItem>("UI/Kit/AttributeGain", 904, 60, "AttributeGain", "and what it has gained",
            static line => line.SetAttribute(EquipmentEnum.Atk, 1240, 38)),
        FromTemplate<SkillItem>("UI/Kit/Skill", 904, 100, "Skill", "44 and 36",
            static skill => skill.SetSkill(EquipmentBuffDictionary.GetParam(LanternOathBuffId)!)),
    ],
    [
        FromTemplate<PropertiesShowItem>("UI/Kit/AttributeStep", 904, 60, "AttributeStep", "and what it becomes",
            static line => line.SetAttribute(EquipmentEnum.Atk, 1240, 1278)),
        FromTemplate<StarItem>("UI/Kit/StarRow", 500, 100, "StarRow", "of a ship or wingman", static stars => stars.SetStar(4)),
        FromTemplate("UI/Kit/IconFact", 290, 92, "IconFact", "30 and 44", static fact =>
        {
            // Takes the first image in the template, so the icon has to come before any other.
            fact.GetComponentInChildren<Image>()!.SetSpriteAuto("icon_Evaluate_2");
            // Pairs texts and words by their order in the template: the first becomes "Attack",
            // the second "+310". Zip ends with the shorter list, so further texts would keep their
            // content.
            fact.GetComponentsInChildren<Text>().Zip(["Attack", "+310"]).ToList().ForEach(static part => part.First.Content = part.Second);
        }),
    ]);

    /// <summary>
    /// A picture cannot show movement, so the captions of Rays and Beam tell of it. LampBar is a
    /// sprite, so only its height is given and its width follows from its shape.
    /// </summary>
    private static KitSection LightEffects => new("Light",
    [
        FromSprites(48, "LampBar", "over dialogs, tabs", "Kit/LampBar"),
        FromTemplate("UI/Kit/LampCone", 380, 412, "LampCone", "falls on the subject"),
        FromTemplate("UI/Kit/Rays", 300, 300, "Rays", "20 s a turn"),
        FromTemplate("UI/Kit/Beam", 230, 307, "Beam", "turns below"),
    ]);

    /// <summary>
    /// Each part is given as left, top, width, height and words, measured from the upper left: the
    /// tabs at 1728 with a height of 192 end at 1920, the screen's lower edge. An area comes before
    /// what lies on it, such as the sheet at 1250 before its facts at 1300. On "Page", the main
    /// button starts 28 after the 176 wide back button, at 244, and ends at 1040 like the subject
    /// above it.
    /// </summary>
    private static KitSection WindowLayouts => new("Where things stand, on 1080 x 1920",
    [
        WindowLayoutDiagram.Create("Tab page", "five places of home",
            (28, 24, 1024, 104, "status"), (40, 160, 1000, 1060, "subject"), (40, 1240, 1000, 220, "facts"),
            (40, 1488, 1000, 176, "main"), (0, 1728, 1080, 192, "tabs")),
        WindowLayoutDiagram.Create("Page", "opened over home",
            (40, 36, 1000, 120, "title"), (40, 180, 1000, 1470, "subject, then facts"), (40, 1680, 176, 176, "←"), (244, 1680, 796, 176, "main")),
        WindowLayoutDiagram.Create("Sheet", "about one chosen thing",
            (40, 160, 1000, 1060, "still there"), (0, 1250, 1080, 670, ""), (40, 1300, 1000, 340, "facts"),
            (40, 1676, 176, 176, "×"), (544, 1676, 496, 176, "main")),
        WindowLayoutDiagram.Create("Dialog", "a question",
            (330, 340, 420, 310, "crew"), (70, 640, 940, 580, ""), (118, 1010, 400, 160, "no"), (542, 1010, 420, 160, "yes")),
        WindowLayoutDiagram.Create("Toast", "news that ask nothing", (40, 160, 1000, 1500, ""), (0, 150, 1080, 128, "one line")),
    ]);
}
