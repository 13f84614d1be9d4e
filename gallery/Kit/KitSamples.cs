/*
 * Describes samples of kit parts and how to fill them with words, icons and states. Calling a
 * method here loads nothing yet: it returns a KitSample whose Fill runs when KitPage has a place
 * of the right size. Most methods use FromTemplate, which fits one copy of a template to the place
 * and then hands over its component. Samples of several parts, such as StepPath and HomeTabs,
 * place their copies themselves.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KitSample;

namespace Pavik.Gallery;

/// <summary>Parts of the kit, filled as windows fill them.</summary>
internal static class KitSamples
{
    private const float HomeTabSize = 216;
    private const float PathStepHeight = 142;

    /// <summary>
    /// The template's name is also the caption, so "Hero" loads UI/Kit/Hero and is labelled Hero.
    /// </summary>
    public static KitSample TextSample(string template, float width, float height, string words, string detail)
        => FromTemplate<Text>($"UI/Kit/{template}", width, height, template, detail, text => text.Content = words);

    /// <summary>
    /// Starts from the plain Heading template and adds the outline component here, so the sample
    /// shows what the component does and not what a template holds.
    /// </summary>
    public static KitSample OutlinedText(string words)
        => FromTemplate<Text>("UI/Kit/Heading", 260, 70, nameof(MyOutline), "line, shadow, colours", text =>
        {
            text.Content = words;
            var line = text.AddComponent<MyOutline>();
            line.OutlineWidth = 3;
            line.OutlineColor = Color.FromBytes(0x07, 0x0B, 0x26);
            line.BUseTextGradient = true;
            line.TextGradient = new Gradient(new GradientKey(0, Color.White), new GradientKey(1, Color.FromBytes(0xFF, 0xD9, 0x8A)));
            line.BUseShadow = true;
            line.ShadowOutlineWidth = 5;
            line.ShadowOutlineOffset = new Vector2(0, -5);
            line.ShadowGradient = new Gradient(new GradientKey(0, Color.Black));
            line.ShadowOutlineColor = Color.Black;
        });

    /// <summary>A speaker, who stands behind the panel of a dialog.</summary>
    public static KitSample DialogPanel(string drawing)
        => new("DialogPanel", "940 wide; who speaks stands behind it", new Vector2(940, 700), place =>
        {
            // The panel takes the lower 400 of the place's 700: its middle at -150 makes it reach
            // from -350 to 50, which leaves 300 above it for the speaker.
            var panel = AddTemplateCopy("UI/Kit/DialogPanel", AddObject(place, "Panel", new Vector2(940, 400), new Vector2(0, -150)));
            panel.Transform.Find("Speaker")!.AddComponent<LargeDrawing>().Show(drawing);
        });

    public static KitSample Button(float width, float height, string name, string detail, string words, ButtonLook look, Action<KitButton>? ready = null)
        => FromTemplate<KitButton>("UI/Kit/Button", width, height, name, detail, button =>
        {
            button.SetText(words);
            button.UnlockAndSetLook(look);
            // Comes last, so that a price, a lock or a press meets a button that already has its
            // words and its look.
            ready?.Invoke(button);
        });

    public static KitSample VideoButton(string words)
        => FromTemplate<BtnVideo>("UI/Kit/VideoButton", 320, 136, "VideoButton", "at once, or for a film", button =>
        {
            // This component would hide the button where no video can be played.
            button.Enabled = false;
            button.SceneObject.SetActive(true);
            button.SetText(words);
        });

    /// <summary>Presses the button and never releases it.</summary>
    public static void PressButton(KitButton button)
    {
        // One pointer enters and then goes down, in the order of a real touch. As no release
        // follows, the button is still pressed when the picture is taken some frames later.
        var finger = new PointerEvent();
        EventKinds.Enter.Notify(button.SceneObject, finger);
        EventKinds.Down.Notify(button.SceneObject, finger);
    }

    /// <summary>
    /// Rarity, sprite and count are set before ready runs, so that ready can add a mark such as a
    /// ring or a badge to a filled cell. The cell is square, 184 wide unless size says otherwise.
    /// </summary>
    public static KitSample Cell(string name, string detail, int rarity, string sprite, string count, Action<KitCell>? ready = null, float size = 184)
        => FromTemplate<KitCell>("UI/Kit/Cell", size, size, name, detail, cell =>
        {
            cell.Show(rarity, sprite, count);
            ready?.Invoke(cell);
        });

    public static KitSample ItemFacts(string detail, int item)
        => FromTemplate("UI/Kit/ItemFacts", 1000, 236, "ItemFacts", detail, facts =>
        {
            // Everything shown comes from the item's row, so the id has to exist there. Its Rate
            // colours both the cell and the name, which keeps the two in step.
            var row = STRItemDictionary.GetParam(item)!;
            facts.GetComponentInChildren<KitCell>()!.Show(row.Rate, row.Sprite, "");
            var name = facts.Transform.Find("Name")!.GetComponent<Text>()!;
            name.Content = LangText.GetText(row.Name);
            name.Color = ColorConst.GetColorByRare(row.Rate);
            facts.Transform.Find("Words")!.GetComponent<Text>()!.Content = LangText.GetText(row.Des);
        });

    public static KitSample Reward(string name, string detail, int item)
        => new(name, detail, new Vector2(160), place =>
        {
            // This is a plain object that instantiates the prefab itself, not a component on a
            // template. FromTemplate cannot serve here, and its fitting of the copy to the place
            // does not happen.
            var reward = new BoxRewardItem();
            reward.Instantiate(LoadAsset<SceneObject>("Prefabs/Item/BoxRewardItem", "prefab"), place);
            reward.SetData(new UserItemData(item, 1), showName: false);
        });

    public static KitSample SupportItem(string name, string detail, int item)
        => FromTemplate<UserItemView>("Prefabs/Item/UserItem", 160, 160, name, detail, view =>
        {
            view.InitItem(item, count: 3, isSelectable: true, buyMode: 1);
            // Set after InitItem, which makes the item selectable.
            view.toggle.IsOn = true;
        });

    public static KitSample Bar(float width, string detail, float share, bool isEnough)
        => FromTemplate<KitBar>("UI/Kit/Bar", width, 36, "Bar", detail, bar => bar.Show(share, isEnough));

    public static KitSample Lantern(string mark, bool isOn)
        => FromTemplate<KitIndicator>("UI/Kit/Lantern", 156, 182, "Lantern", isOn ? "a switch, on" : "off", lantern =>
        {
            // Both sprites are found by name: "Shake" needs MarkShakeLit and MarkShake in the
            // atlas KitParts, and a missing one throws.
            lantern.LitMark = LoadSprite($"KitParts/Mark{mark}Lit");
            lantern.DarkMark = LoadSprite($"KitParts/Mark{mark}");
            lantern.IsLit = isOn;
        });

    public static KitSample Portrait(float size, string detail, bool isChosen)
        => FromTemplate<KitFace>("UI/Kit/Face", size, size, "Face", detail, face =>
        {
            face.Show("pilot_isolde", "Pilots/Wick");
            face.IsChosen = isChosen;
        });

    public static KitSample Entry(string words, string sprite, int waiting)
        => FromTemplate("UI/Kit/Entry", 136, 158, "Entry", "112, label 30", entry =>
        {
            entry.Transform.Find("Icon")!.GetComponent<Image>()!.SetSpriteAuto(sprite);
            entry.Transform.Find("Label")!.GetComponent<Text>()!.Content = words;
            // The search includes inactive objects, as it would otherwise miss a badge that is
            // switched off.
            entry.GetComponentInChildren<KitBadge>(includeInactive: true)!.Show(waiting);
        });

    /// <summary>A column of lamps that stand for steps, such as levels or days. The first step is reached.</summary>
    public static KitSample StepPath(params string[] steps)
        => new("LampStep, LampLine", "a way: levels, days", new Vector2(130, (steps.Length * PathStepHeight) - 26), place =>
        {
            for (var i = 0; i < steps.Length; i++)
            {
                // Measured from the middle of the place and growing upwards, so the first step is
                // the lowest and later ones climb by PathStepHeight.
                var y = (place.SizeDelta.Y - 130) / -2 + (i * PathStepHeight);
                var step = AddTemplateCopy("UI/Kit/LampStep", AddObject(place, steps[i], new Vector2(130), new Vector2(0, y)));
                step.GetComponentInChildren<Text>()!.Content = steps[i];
                step.GetComponent<KitIndicator>()!.IsLit = i == 0;
                // The first step has no line. The others have theirs 71 below their own middle,
                // halfway to the step before.
                if (i > 0)
                    AddTemplateCopy("UI/Kit/LampLine", AddObject(place, "Line", new Vector2(40), new Vector2(0, y - (PathStepHeight / 2))));
            }
        });

    /// <summary>The tabs of the home screen, of which the second is chosen.</summary>
    public static KitSample HomeTabs(params (string Words, string Icon)[] places)
        => new("TabBar, HomeTab", "216 each", new Vector2(places.Length * HomeTabSize, HomeTabSize), place =>
        {
            var bar = AddTemplateCopy("UI/Kit/TabBar", place);
            // Switched off until the icons are there, because a tab reads its icon when it begins.
            bar.SetActive(false);
            foreach (var (words, icon) in places)
            {
                // Each copy starts as large as the whole bar and in its middle; sharing out the
                // width is left to the bar.
                var tab = AddTemplateCopy("UI/Kit/HomeTab", bar.RectTransform).Transform;
                tab.Find("Text")!.GetComponent<Text>()!.Content = words;
                tab.Find("Image")!.GetComponent<Image>()!.Sprite = LoadSprite($"KitParts/home_{icon}1");
            }

            bar.SetActive(true);
            // Has to follow the switching on, because this search passes over inactive tabs. Index
            // 1 needs at least two places.
            bar.GetComponentsInChildren<HomeMenuItem>()[1].toggle.IsOn = true;
        });

    /// <summary>Tabs, of which the first is open.</summary>
    public static KitSample Tabs(params string[] names)
        => new("Tabs, Tab", "104 high", new Vector2(names.Length * 180, 104), place =>
        {
            var tabs = AddTemplateCopy("UI/Kit/Tabs", place);
            foreach (var name in names)
                AddTemplateCopy("UI/Kit/Tab", tabs.RectTransform).GetComponentInChildren<Text>()!.Content = name;
            // Finds the first toggle below the bar, which belongs to the first name, so at least
            // one name is needed.
            tabs.GetComponentInChildren<Toggle>()!.IsOn = true;
        });
}
