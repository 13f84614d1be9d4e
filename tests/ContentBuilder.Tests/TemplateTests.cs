/*
 * Loads object templates from short XML texts and checks the objects, components and references
 * that come out, as well as what is logged about mistakes. A TestRun surrounds each test and
 * collects the logged texts: tests of valid templates expect none, tests of mistakes expect
 * exactly one. The nested types Sample, Entry, Span and Sides are what the templates fill; their
 * fields cover the kinds of values that a template can hold, so renaming a member here also means
 * changing the XML.
 */
namespace Pavik.ContentBuilder.Tests;

public sealed class TemplateTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so the logged texts of one case don't reach
    /// the next.
    /// </summary>
    private readonly TestRun testRun = new();

    /// <summary>
    /// The first value is placed right after "&lt;Sample ". If it begins with '&gt;', it closes the
    /// start tag itself and goes on with child elements; its closing "&lt;Sample/" is turned into
    /// an end tag by the test. The child form keeps "one; two" as one word, whereas Numbers='1; 2;
    /// 3' is split.
    /// </summary>
    public static TheoryData<string, Func<Sample, object?>, object?> AttributeCases => new()
    {
        { "Number='5'", sample => sample.Number, 5 },
        { "Share='0.25'", sample => sample.Share, 0.25f },
        { "Word='a &amp; b'", sample => sample.Word, "a & b" },
        { "IsOn='true'", sample => sample.IsOn, true },
        { "Maybe='3'", sample => sample.Maybe, 3 },
        { "Sides='Left, Right'", sample => sample.Sides, Sides.Left | Sides.Right },
        { "Place='1,2.5'", sample => sample.Place, new Vector2(1, 2.5f) },
        { "Area='1,2,3,4'", sample => sample.Area, new Rect(1, 2, 3, 4) },
        { "Tint='#ff800040'", sample => sample.Tint, Color.FromBytes(255, 128, 0, 64) },
        { "Secret='known'", sample => sample.Secret, "known" },
        { "Numbers='1; 2; 3'", sample => sample.Numbers, new[] { 1, 2, 3 } },
        { "Places='0,0; 1,2'", sample => sample.Places, new List<Vector2> { new(0, 0), new(1, 2) } },
        { "Span='2 to 5'", sample => (sample.Span!.From, sample.Span.To), (2, 5) },
        { "><Words>one; two</Words><Words>three</Words><Sample/", sample => sample.Words, new[] { "one; two", "three" } },
        { "><Record Text='x' Count='2'/><Sample/", sample => (sample.Record!.Text, sample.Record.Count), ("x", 2) },
        {
            "><Records Text='a'><Inner Text='b'/></Records><Records Count='4'/><Sample/",
            sample => (sample.Records[0].Inner!.Text, sample.Records[1].Count), ("b", 4)
        },
    };

    public void Dispose() => testRun.Dispose();

    [Theory]
    [MemberData(nameof(AttributeCases))]
    public void EveryKindOfValueIsRead(string xml, Func<Sample, object?> read, object? expected)
    {
        // "Number='5'" becomes <Sample Number='5'/>, while "><Words>three</Words><Sample/" becomes
        // <Sample ><Words>three</Words></Sample>.
        var template = TestContent.LoadTemplate($"<Object><Sample {xml.Replace("<Sample/", "</Sample")}{(xml[0] == '>' ? "" : "/")}></Object>");
        Assert.Empty(testRun.LoggedTexts);
        // The values are compared as objects; xUnit compares arrays and lists element by element,
        // so new instances are equal.
        Assert.Equal(expected, read(template.GetComponent<Sample>()!));
    }

    [Theory]
    [InlineData("<Object>\n<Smaple/></Object>", "Test.xml(2): Smaple: there is no such component")]
    [InlineData("<Object>\n<Sample Nummer='1'/></Object>", "Test.xml(2): Sample.Nummer: Sample has no field 'Nummer'; it has Number")]
    [InlineData("<Object><Sample\nNumber='many'/></Object>", "Test.xml(2): Sample.Number: 'many' is not a whole number")]
    [InlineData("<Object><Sample Share='0,5'/></Object>", "'0,5' is not a number")]
    [InlineData("<Object><Sample Sides='Up'/></Object>", "'Up' is not one of None, Left, Right")]
    [InlineData("<Object><Sample Sides='99'/></Object>", "'99' is not one of None, Left, Right")]
    [InlineData("<Object><Sample Span='2'/></Object>", "Sample.Span: needs two numbers")]
    [InlineData("<Object><Sample Target='Gone'/></Object>", "Test.xml(1): 'Object' finds no object at 'Gone'")]
    [InlineData("<Object><Sample Icon='Common/gone'/></Object>", "Test.xml(1): there is no Sprite 'Common/gone'")]
    [InlineData("<Object Rect='corner'/>", "'corner' is neither a place")]
    [InlineData("<Object Rect='width=1,5'/>", "'1,5' in 'width=1,5' is not a number")]
    [InlineData("<Object Colour='red'/>", "Object.Colour: an object has only")]
    [InlineData("<Object><Object Id='a'/><Object Outlet='a'/></Object>", "two objects are named 'a'")]
    [InlineData("<Object><Object OwnOutlets='true'><Object Outlet='a'/><Object Outlet='a'/></Object></Object>", "two objects are named 'a'")]
    public void ATemplateWithAMistakeStillLoadsAndLogsOneLine(string xml, string expected)
    {
        Assert.NotNull(TestContent.LoadTemplate(xml));
        // A single line is demanded, so one mistake must not cause further messages while the rest
        // of the template loads.
        Assert.Contains(expected, Assert.Single(testRun.LoggedTexts));
    }

    [Fact]
    public void AGraphicWithoutARectangleIsLeftOutAndTheRestIsShown()
    {
        TestContent.LoadTemplate("""
            <Object Rect="stretch">
              <Canvas/>
              <Object Name="Frame"> <Image/> <Mask/> <Object Rect="size=100x100"> <Image/> </Object> </Object>
            </Object>
            """).Clone();
        // Frame has no Rect, so its Image is left out, and the one message has to cover the Mask
        // beside it too.
        Assert.Contains("'Frame' needs a Rect for its Image", Assert.Single(testRun.LoggedTexts));
        var events = new SceneObject("events").AddComponent<EventSystem>();
        // The frames must run after the event system is added and before the point is tested. The
        // point can then only hit the inner 100x100 image, which shows that the child outlived the
        // mistake of its parent.
        testRun.RunFrames();
        Assert.True(events.IsOverInterface(new Vector2(540, 960)));
    }

    [Fact]
    public void ReferencesFindTheirTargetsAlsoInClones()
    {
        // A path starts at the object that holds the component, '..' goes up, '#Deep' looks up an
        // outlet, and the part after a colon names a component. The field's type matters too:
        // '#Deep' names an object, but Other receives the Sample on it.
        var template = TestContent.LoadTemplate("""
            <Object Name="Window">
              <Sample Target="Panel/Button" Other="#Deep" Sibling="Panel:Sample"/>
              <Object Name="Panel" Outlet="Img_Pilot (1)">
                <Sample Target="../Bar"/>
                <Object Name="Button"> <Object Name="Inner" Outlet="Deep"> <Sample Number="7"/> </Object> </Object>
              </Object>
              <Object Name="Bar"/>
            </Object>
            """);
        Assert.Empty(testRun.LoggedTexts);
        var clone = template.Clone();
        var sample = clone.GetComponent<Sample>()!;
        // Compared with the clone's own button: a reference copied unchanged would still point
        // into the template.
        Assert.Same(clone.Transform.Find("Panel/Button")!.SceneObject, sample.Target);
        Assert.Equal(7, sample.Other!.Number);
        // The path '../Bar' is resolved from Panel, where this Sample sits, and so leads to
        // Window's Bar.
        Assert.Same(clone.Transform.Find("Bar")!.SceneObject, ((Sample)sample.Sibling!).Target);
        var outlets = clone.GetComponent<Outlets>()!;
        // Outlets are listed in document order, an outer object before those inside it.
        Assert.Equal(["Img_Pilot (1)", "Deep"], outlets.Entries.Select(outlet => outlet.Name));
        Assert.Same(sample.Other.SceneObject, outlets.Find("Deep"));
    }

    [Fact]
    public void AUsedTemplateKeepsItsOutletsAndTakesOverrides()
    {
        // The used template must be available before the window is loaded, because Use is resolved
        // during loading.
        TestContent.OpenBundle(AssetKinds.Template, "Item/Cell", """
            <Object Name="Cell" Rect="size=80x60" Outlet="Root">
              <Sample Number="1" Word="kept"/>
              <Object Name="Icon" Outlet="Icon" Position="5,0"/>
            </Object>
            """);
        // Inside Use, a component or child that exists in the used template is changed, and one
        // that doesn't is added. The second Use writes the name in lower case and must still find
        // the template.
        var template = TestContent.LoadTemplate("""
            <Object Name="Window" Layer="UI">
              <Use Template="Item/Cell" Name="First" Outlet="Cell" Rect="top-left at=10,-10">
                <Sample Number="2"/>
                <Object Name="Icon" Scale="2"/>
                <Object Name="New"/>
              </Use>
              <Use Template="item/cell"/>
            </Object>
            """);
        Assert.Empty(testRun.LoggedTexts);
        var first = template.Transform.Find("First")!;
        // Number is overridden, while Word keeps the value from the used template.
        Assert.Equal((2, "kept"), (first.GetComponent<Sample>()!.Number, first.GetComponent<Sample>()!.Word));
        Assert.Equal(["Icon", "New"], GetChildNames(first));
        // One number scales all three axes. Layer 5 is UI, passed down from Window into the used
        // template.
        Assert.Equal((new Vector3(2), 5), (first.Find("Icon")!.LocalScale, first.Find("Icon")!.SceneObject.Layer));
        // The new Rect moves the pivot to the top left but names no size, so 80x60 stays.
        Assert.Equal((new Vector2(0, 1), new Vector2(80, 60)), (((RectTransform)first).Pivot, ((RectTransform)first).SizeDelta));
        // Neither Root nor Icon leaks into the window's list; Icon is found through the used
        // object's own Outlets instead.
        Assert.Equal(["Cell"], template.GetComponent<Outlets>()!.Entries.Select(outlet => outlet.Name));
        Assert.Same(first.Find("Icon")!.SceneObject, first.GetComponent<Outlets>()!.Find("Icon"));
        // The overrides of the first use must not change the second, which still has 1.
        Assert.Equal(1, template.Transform.Find("Cell")!.GetComponent<Sample>()!.Number);
    }

    [Fact]
    public void ObjectsWithOwnOutletsMayReuseOutletNames()
    {
        var template = TestContent.LoadTemplate("""
            <Object>
              <Object Outlet="Day1" OwnOutlets="true"> <Object> <Object Name="first" Outlet="Icon"/> </Object> </Object>
              <Object Outlet="Day2" OwnOutlets="true"> <Object Name="second" Outlet="Icon"/> </Object>
              <Object Name="own" Outlet="Icon"/>
            </Object>
            """);
        Assert.Empty(testRun.LoggedTexts);
        var outlets = template.GetComponent<Outlets>()!;
        Assert.Equal(["Day1", "Day2", "Icon"], outlets.Entries.Select(outlet => outlet.Name));
        var listers = new[] { outlets.Find("Day1")!, outlets.Find("Day2")!, template };
        // Each object with its own outlets finds a different Icon, even where the target lies two
        // levels down, as in Day1.
        Assert.Equal(["first", "second", "own"], listers.Select(lister => lister.GetComponent<Outlets>()!.Find("Icon")!.Name));
    }

    /// <summary>
    /// Positions run from the middle of a parent of 1000x600 to the pivot of the inner object. The
    /// top left corner is at -500, 300, so at=20,-30 gives -480, 270. Margins are left, bottom,
    /// right, top: 10,20,30,40 leaves 960x540 with its middle at -10, -10. Two margins apply to
    /// both sides, so 50,0 leaves a width of 900. The anchor 0.5,0..1,1 covers the right half,
    /// whose middle lies at 250.
    /// </summary>
    [Theory]
    [InlineData("size=100x50", 0, 0, 100, 50)]
    [InlineData("top-left at=20,-30 size=100x50", -480, 270, 100, 50)]
    [InlineData("bottom pivot=center size=100x50", 0, -300, 100, 50)]
    [InlineData("stretch", 0, 0, 1000, 600)]
    [InlineData("stretch margins=10,20,30,40", -10, -10, 960, 540)]
    [InlineData("stretch-top height=80 margins=50,0", 0, 300, 900, 80)]
    [InlineData("anchor=0.5,0..1,1 margins=0", 250, 0, 500, 600)]
    public void TheRectAttributeSetsSizeAndPosition(string rect, float x, float y, float width, float height)
    {
        var template = TestContent.LoadTemplate($"<Object Rect='size=1000x600'><Object Name='Inner' Rect='{rect}'/></Object>");
        var inner = (RectTransform)template.Transform.Find("Inner")!;
        Assert.Empty(testRun.LoggedTexts);
        Assert.Equal(new Vector2(width, height), inner.Rect.Size);
        Assert.Equal(new Vector3(x, y, 0), inner.LocalPosition);
    }

    [Fact]
    public void AButtonCallsTheMethodNamedInItsTemplate()
    {
        var window = TestContent.LoadTemplate("""
            <Object Name="Window">
              <Sample/>
              <Object Name="Back"> <Button> <Clicked> <Targets Component="..:Sample" Method="Take" Argument="clicked"/> </Clicked> </Button> </Object>
            </Object>
            """).Clone();
        // The click goes to the clone, so the call must reach the clone's Sample and not that of
        // the template.
        EventSystem.Click(window.Transform.Find("Back")!.SceneObject, new PointerEvent());
        Assert.Empty(testRun.LoggedTexts);
        Assert.Equal("clicked", window.GetComponent<Sample>()!.Word);
    }

    private static IEnumerable<string> GetChildNames(Transform parent)
    {
        for (var child = parent.FirstChild; child is not null; child = child.NextSibling)
            yield return child.Name;
    }

    /// <summary>
    /// None is 0 and the others are single bits, so 'Left, Right' gives 3. The value 99 has bits
    /// that no member has and must be refused, although Enum.Parse would take it.
    /// </summary>
    [Flags]
    public enum Sides
    {
        None,
        Left = 1,
        Right = 2,
    }

    public sealed class Sample : Component
    {
        public int Number;
        public float Share;
        public string Word = "";
        public bool IsOn;
        public int? Maybe;
        public Sides Sides;
        public Vector2 Place;
        public Rect Area;
        public Color Tint;
        public int[] Numbers = [];
        public List<Vector2> Places = [];
        public string[] Words = [];
        public Span? Span;
        public Entry? Record;
        public Entry[] Records = [];
        public SceneObject? Target;
        public Sample? Other;
        public Component? Sibling;
        public Sprite? Icon;
        /// <summary>
        /// A private field is filled only because of the attribute; the template writes it as
        /// Secret, with a capital letter.
        /// </summary>
        [TemplateField] private string secret = "";

        public string Secret => secret;

        /// <summary>
        /// Found by its name in the button's template, with the Argument as its text.
        /// </summary>
        public void Take(string word) => Word = word;
    }

    /// <summary>
    /// Entry can hold another Entry, which is how nested elements are tested; Inner stays null
    /// unless the template gives one.
    /// </summary>
    [TemplateRecord]
    public sealed class Entry
    {
        public string Text = "";
        public int Count;
        public Entry? Inner;
    }

    /// <summary>
    /// Read from one text such as '2 to 5' through SetFromText, not from separate attributes for
    /// From and To.
    /// </summary>
    [TemplateRecord]
    public sealed class Span : ITextSerializable
    {
        public int From;
        public int To;

        public void SetFromText(string text)
        {
            // '2' yields one part and doesn't match, so both fields keep their values. The message
            // of the exception appears in the log after "Sample.Span: ".
            if (text.Split(" to ") is not [var from, var to])
                throw new FormatException("needs two numbers");
            (From, To) = (int.Parse(from), int.Parse(to));
        }

        /// <summary>
        /// Writes the form that SetFromText reads, so the two must change together.
        /// </summary>
        public string ToText() => $"{From} to {To}";
    }
}
