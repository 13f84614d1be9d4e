/*
 * Sends scripted pointer and key input through an EventSystem and checks which objects hear it, in
 * what order, and what selection and hit lists result. A test lays out areas along one horizontal
 * line with CreateArea, attaches recorder components, and lets PlayInput turn a text such as "down
 * 100, up" into one input event a frame. The recorders write their object's name and the event to
 * one static list, which TakeRecordedEvents joins and empties. Pointer state carries over between
 * PlayInput calls, so several calls can build one gesture.
 */
using System.Globalization;

namespace Pavik.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    /// <summary>
    /// CreateArea places areas at this height and PlayInput sends pointers at it, so x alone
    /// decides what is hit.
    /// </summary>
    private const float MiddleY = 960;
    private static readonly List<string> RecordedEvents = [];
    /// <summary>
    /// Must stay above the next two fields: initializers run in this order, and objects made before
    /// the run would not belong to it.
    /// </summary>
    private readonly TestRun testRun = new();
    private readonly EventSystem eventSystem = new SceneObject("events").AddComponent<EventSystem>();
    private readonly RectTransform canvas = new SceneObject("canvas", hasRect: true).RectTransform;

    public PointerTests()
    {
        RecordedEvents.Clear();
        canvas.SceneObject.AddComponent<Canvas>();
    }

    public void Dispose() => testRun.Dispose();

    // The button handles only presses, the picture handles presses, drags and drops. Both lie on a list that handles drags and drops.
    [Theory]
    [InlineData("down 100, up", "button down, button up, button click")]
    [InlineData("down 100, move 110, up", "button down, button up, button click")]
    [InlineData("down 100, move 140, move 100, up", "button down, list begin, button up, list drag, list drag, list drop, list end")]
    [InlineData("down 300, move 340, up", "picture down, picture begin, picture drag, picture up, picture click, picture drop, picture end")]
    [InlineData("down 300, move 100, up", "picture down, picture begin, picture drag, picture up, list drop, picture end")]
    [InlineData("down 300, move 100, cancel", "picture down, picture begin, picture drag, picture up, picture end")]
    [InlineData("down 100, cancel", "button down, button up")]
    [InlineData("down 900, move 100, up", "")]
    public void PressesAndDragsGoToTheObjectsThatHandleThem(string moves, string expected)
    {
        // The list spans 0 to 400, the button 10 to 190 and the picture 210 to 390. A move of 10
        // stays a tap, one of 40 begins a drag. The button handles no drags, so the drag goes to
        // the list and the press ends without a click; the picture handles both and keeps its
        // click when released over itself.
        var list = CreateArea("list", 200, 400, canvas);
        list.AddComponent<DragRecorder>();
        CreateArea("button", 100, 180, list.Transform).AddComponent<PressRecorder>();
        var picture = CreateArea("picture", 300, 180, list.Transform);
        picture.AddComponent<PressRecorder>();
        picture.AddComponent<DragRecorder>();
        PlayInput(moves);
        Assert.Equal(expected, TakeRecordedEvents());
    }

    [Fact]
    public void ALiftedFingerStopsHoveringButTheMouseDoesNot()
    {
        var outer = CreateArea("outer", 200, 400, canvas);
        outer.AddComponent<HoverRecorder>();
        CreateArea("one", 100, 180, outer.Transform).AddComponent<HoverRecorder>();
        CreateArea("two", 300, 180, outer.Transform).AddComponent<HoverRecorder>();
        // Finger 0 behaves like the mouse: after up it still hovers, hence no exit for two. Moving
        // between the inner areas leaves the outer one entered.
        PlayInput("move 100, move 300, down 300, up");
        Assert.Equal("outer enter, one enter, one exit, two enter", TakeRecordedEvents());
        PlayInput("move 900");
        Assert.Equal("two exit, outer exit", TakeRecordedEvents());
        // Lifting finger 1 ends its hover, and the exits run from the inner area outwards.
        PlayInput("down 100, up", finger: 1);
        Assert.Equal("outer enter, one enter, one exit, outer exit", TakeRecordedEvents());
    }

    [Theory]
    [InlineData("destroyed")]
    [InlineData("switched off and on")]
    [InlineData("blocked")]
    public void APressEndsWhenItsObjectOrTheEventSystemIsDisabled(string how)
    {
        var button = CreateArea("button", 100, 100, canvas);
        button.AddComponent<PressRecorder>();
        button.AddComponent<DragRecorder>();
        CreateArea("next", 300, 100, canvas).AddComponent<PressRecorder>();
        // The move of 40 begins a drag, so both a press and a drag are open when the case below
        // interrupts them.
        PlayInput("down 100, move 140");
        TakeRecordedEvents();
        switch (how)
        {
            case "destroyed":
                button.Destroy();
                break;
            case "blocked":
                eventSystem.SceneObject.SetActive(false);
                break;
            default:
                button.SetActive(false);
                // The frame lets the event system run while the button is off; the old press must
                // not come back with the button.
                testRun.RunFrames();
                button.SetActive(true);
                break;
        }

        PlayInput("move 120, up");
        // A disabled event system closes what it had open with up and end, but without a click or
        // drop. A button that was destroyed or switched off hears nothing more.
        Assert.Equal(how == "blocked" ? "button up, button end" : "", TakeRecordedEvents());
        Assert.Equal(how != "blocked", EventSystem.Current == eventSystem);
        eventSystem.SceneObject.SetActive(true);
        PlayInput("down 300, up");
        Assert.Equal("next down, next up, next click", TakeRecordedEvents());
    }

    [Fact]
    public void TwoFingersPressIndependently()
    {
        CreateArea("one", 100, 100, canvas).AddComponent<PressRecorder>();
        CreateArea("two", 300, 100, canvas).AddComponent<PressRecorder>();
        PlayInput("down 100", finger: 1);
        PlayInput("down 300, up", finger: 2);
        PlayInput("up", finger: 1);
        Assert.Equal("one down, two down, two up, two click, one up, one click", TakeRecordedEvents());

        // With multi-touch off, a finger that lands while another is down is ignored, so area two
        // hears nothing.
        Input.IsMultiTouchOn = false;
        PlayInput("down 100", finger: 1);
        PlayInput("down 300, up", finger: 2);
        PlayInput("up", finger: 1);
        Assert.Equal("one down, one up, one click", TakeRecordedEvents());
    }

    [Fact]
    public void AFailingClickHandlerDoesNotStopOtherHandlers()
    {
        var button = CreateArea("button", 100, 100, canvas);
        button.AddComponent<Button>().Clicked.Add(() => throw new InvalidOperationException("broken"));
        button.AddComponent<PressRecorder>();
        PlayInput("down 100, up");
        Assert.Equal("button down, button up, button click", TakeRecordedEvents());
        // One click logs one error, and the recorder on the same object still hears that click.
        Assert.Single(testRun.LoggedTexts, line => line.Contains("broken"));
    }

    [Fact]
    public void TheSelectedObjectGetsTheKeys()
    {
        var button = CreateArea("button", 100, 100, canvas).AddComponent<Button>();
        button.Clicked.Add(() => RecordedEvents.Add("clicked"));
        PlayInput("down 100, up");
        Assert.Same(button.SceneObject, eventSystem.SelectedObject);
        // Two Return presses in one frame count once: the tap gives the first clicked and the key
        // the second.
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"), new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal("clicked, clicked", TakeRecordedEvents());
        PlayInput("down 900, up");
        Assert.Null(eventSystem.SelectedObject);
    }

    // The return key presses the last button again, but not if that is covered or out of sight by now.
    [Theory]
    [InlineData("its own picture", "clicked")]
    [InlineData("a neighbour", "clicked")]
    [InlineData("a window", "")]
    [InlineData("a button on it", "")]
    [InlineData("a panel", "")]
    [InlineData("the edge of its list", "")]
    [InlineData("the edge of the screen", "")]
    public void TheReturnKeyPressesAButtonOnlyIfAFingerCouldReachIt(string inTheWay, string expected)
    {
        var list = CreateArea("list", 200, 400, canvas);
        list.AddComponent<Mask>();
        // The button spans 250 to 350, and the cases turn on whether its centre at 300 can be
        // reached. The neighbour, from 330 to 430, covers only an edge and so does not matter.
        var button = CreateArea("button", 300, 100, list.Transform);
        button.AddComponent<Button>().Clicked.Add(() => RecordedEvents.Add("clicked"));
        PlayInput("down 300, up");
        TakeRecordedEvents();
        switch (inTheWay)
        {
            case "its own picture":
                CreateArea("picture", 300, 100, button.Transform);
                break;
            case "a neighbour":
                CreateArea("neighbour", 380, 100, canvas);
                break;
            case "a window":
                CreateArea("window", 540, 1080, canvas);
                break;
            case "a button on it":
                // Unlike the plain picture, this child handles presses itself, so a finger at the
                // centre would reach it and not the button.
                CreateArea("detail", 300, 50, button.Transform).AddComponent<PressRecorder>();
                break;
            case "a panel":
                DrawnPanel.Show(static () => Gui.Button(new Rect(0, 0, FrameData.Width, FrameData.Height), "panel"));
                // The panel has to be drawn in a frame before the key arrives, or it would not be
                // in the way yet.
                testRun.RunFrames();
                break;
            case "the edge of its list":
                // The centre at 440 lies beyond the list's edge at 400, so the mask hides it,
                // though a strip from 390 on is still inside.
                button.Transform.Position = new Vector3(440, MiddleY, 0);
                break;
            default:
                // The button is carried along with its parent from 300 to -100, left of the
                // screen.
                list.Transform.Position = new Vector3(-200, MiddleY, 0);
                break;
        }

        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal(expected, TakeRecordedEvents());
    }

    // The button lies in a list that scrolls when it is dragged.
    [Theory]
    [InlineData("down 300", "")]
    [InlineData("down 300, move 340, up", "")]
    [InlineData("down 300, move 900, up", "")]
    [InlineData("down 300, cancel", "")]
    [InlineData("down 300, up, down 300", "clicked")]
    [InlineData("down 300, up, down 300, move 340, up", "clicked")]
    [InlineData("down 300, up", "clicked, clicked")]
    public void TheReturnKeyPressesOnlyAButtonThatWasTapped(string moves, string expected)
    {
        var list = CreateArea("list", 200, 400, canvas);
        list.AddComponent<DragRecorder>();
        CreateArea("button", 300, 100, list.Transform).AddComponent<Button>().Clicked.Add(() => RecordedEvents.Add("clicked"));
        PlayInput(moves);
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"));
        // The list's drag words are filtered out. A tap records one clicked and an accepted Return
        // a second, so a single one means that the key was ignored, because the button was held
        // down again or the last press became a drag.
        Assert.Equal(expected, string.Join(", ", RecordedEvents.Where(static told => told == "clicked")));
    }

    [Fact]
    public void HitsAreListedFromFrontToBack()
    {
        var back = CreateArea("back", 100, 100, canvas);
        var front = CreateArea("front", 100, 100, canvas);
        var hidden = CreateArea("hidden", 100, 100, canvas);
        hidden.Transform.LocalScale = Vector3.Zero;
        CreateArea("deaf", 100, 100, canvas).GetComponent<Graphic>()!.IsPointerTarget = false;
        var hits = new List<SceneObject>();
        eventSystem.FindHits(new Vector2(100, MiddleY), hits);
        // Later siblings lie in front, so front comes first. A scale of zero and a graphic that is
        // no pointer target both keep an object out of the list.
        Assert.Equal([front, back], hits);
        Assert.True(eventSystem.IsOverInterface(new Vector2(100, MiddleY)));
        Assert.False(eventSystem.IsOverInterface(new Vector2(300, MiddleY)));
    }

    [Theory]
    [InlineData("mask 0", "")]
    [InlineData("mask 100", "area")]
    [InlineData("mask 0, IsMaskable", "area")]
    [InlineData("mask 0, ShowsOutsideMasks", "area")]
    [InlineData("mask 100, ShowsOutsideMasks", "")]
    [InlineData("mask 0, canvas", "area")]
    [InlineData("group", "")]
    [InlineData("group, IgnoresParents", "area")]
    public void MasksAndCanvasGroupsDecideWhetherAnObjectIsHit(string setting, string expected)
    {
        var outer = new SceneObject("outer", canvas, hasRect: true);
        var inner = new SceneObject("inner", outer.Transform, hasRect: true);
        var area = CreateArea("area", 100, 180, inner.Transform).GetComponent<Graphic>()!;
        foreach (var part in setting.Split(", "))
        {
            switch (part)
            {
                case "mask 0" or "mask 100":
                    // A mask 10 wide reaches from -5 to 5 when centred at 0 and misses the pointer
                    // at 100; centred at 100 it covers it.
                    outer.RectTransform.SizeDelta = new Vector2(10, 10);
                    outer.Transform.Position = new Vector3(part == "mask 0" ? 0 : 100, MiddleY, 0);
                    // Moving outer takes the area along, so it is put back under the pointer.
                    area.Transform.Position = new Vector3(100, MiddleY, 0);
                    outer.AddComponent<Mask>();
                    break;
                case "canvas":
                    inner.AddComponent<Canvas>().OverridesSorting = true;
                    // A canvas with its own sorting takes its content out of the outer mask.
                    break;
                case "group":
                    outer.AddComponent<CanvasGroup>().BlocksPointers = false;
                    break;
                case "IgnoresParents":
                    inner.AddComponent<CanvasGroup>().IgnoresParents = true;
                    break;
                case "IsMaskable":
                    area.IsMaskable = false;
                    break;
                default:
                    // Turns the mask round: the area is hit outside it and not inside.
                    area.ShowsOutsideMasks = true;
                    break;
            }
        }

        var hits = new List<SceneObject>();
        eventSystem.FindHits(new Vector2(100, MiddleY), hits);
        // Joining prints the hit objects themselves, so their ToString has to yield the name.
        Assert.Equal(expected, string.Join(", ", hits));
    }

    [Fact]
    public void CollidersArePressedThroughTheCameraThatSeesThem()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.OrthographicSize = 96;
        camera.Transform.Position = new Vector3(0, 0, -10);
        var model = new SceneObject("model");
        model.AddComponent<CircleCollider>().Radius = 5;
        model.AddComponent<PressRecorder>();
        CreateArea("window", 540, 100, canvas);
        // The window in front of the model has no press handler, so the press goes on to the
        // collider. The second press is released at 700, off the model, and gives no click; the
        // third misses it altogether.
        PlayInput("down 540, up, down 540, move 700, up, down 700, up");
        Assert.Equal("model down, model up, model click, model down, model up", TakeRecordedEvents());
    }

    [Fact]
    public void ACameraCanvasIsHitWhereItIsDrawn()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = false;
        camera.Transform.Position = new Vector3(50, 60, 70);
        camera.Transform.EulerAngles = new Vector3(20, 30, 0);
        canvas.GetComponent<Canvas>()!.Camera = camera;
        canvas.GetComponent<Canvas>()!.Mode = CanvasMode.Camera;
        var area = CreateArea("area", 0, 100, canvas);
        // Replaces the position from CreateArea, as this canvas no longer lies in screen
        // coordinates. 440 left of the centre is x 100 on the screen, so the area spans 50 to 150
        // and the tap at 155 misses.
        area.RectTransform.AnchoredPosition3D = new Vector3(-440, 0, 0);
        // The collider lies in the same place as the graphic, yet a press must reach the object
        // only once.
        area.AddComponent<CircleCollider>().Radius = 50;
        area.AddComponent<PressRecorder>();
        PlayInput("down 60, up, down 140, up, down 155, up");
        Assert.Equal("area down, area up, area click, area down, area up, area click", TakeRecordedEvents());
    }

    /// <summary>
    /// Takes x as the centre, so 100 with a width of 180 spans 10 to 190. The world position is set
    /// after parenting and therefore holds wherever the parent lies.
    /// </summary>
    private static SceneObject CreateArea(string name, float x, float width, Transform parent)
    {
        var area = new SceneObject(name, parent, hasRect: true);
        area.RectTransform.SizeDelta = new Vector2(width, 100);
        area.Transform.Position = new Vector3(x, MiddleY, 0);
        area.AddComponent<Patch>();
        return area;
    }

    private static string TakeRecordedEvents()
    {
        var heard = string.Join(", ", RecordedEvents);
        RecordedEvents.Clear();
        return heard;
    }

    // Plays one step of a text such as "down 100, move 200, up" in each frame.
    private void PlayInput(string steps, int finger = 0)
    {
        foreach (var step in steps.Split(", "))
        {
            var words = step.Split(' ');
            // A step without a number sends x 0. The clicks expected after a bare up show that the
            // release is judged not by that value but by the last place reported.
            var x = words.Length > 1 ? float.Parse(words[1], CultureInfo.InvariantCulture) : 0;
            // Case is ignored, so down becomes PointerDown; a word that matches no input kind
            // throws.
            testRun.RunFrames(1, new InputEvent(Enum.Parse<InputKind>($"Pointer{words[0]}", ignoreCase: true), new Vector2(x, MiddleY), finger));
        }
    }

    /// <summary>
    /// Hits go by the rectangle, so an area can be pressed although its mesh is empty.
    /// </summary>
    private sealed class Patch : Graphic
    {
        protected override void BuildMesh(UiMesh mesh) { }
    }

    private sealed class PressRecorder : Component, IPointerDownListener, IPointerUpListener, IPointerClickListener
    {
        public void OnPointerDown(PointerEvent pointer) => RecordedEvents.Add($"{Name} down");

        public void OnPointerUp(PointerEvent pointer) => RecordedEvents.Add($"{Name} up");

        public void OnPointerClick(PointerEvent pointer) => RecordedEvents.Add($"{Name} click");
    }

    private sealed class DragRecorder : Component, IBeginDragListener, IDragListener, IDropListener, IEndDragListener
    {
        public void OnBeginDrag(PointerEvent pointer) => RecordedEvents.Add($"{Name} begin");

        public void OnDrag(PointerEvent pointer) => RecordedEvents.Add($"{Name} drag");

        public void OnDrop(PointerEvent pointer) => RecordedEvents.Add($"{Name} drop");

        public void OnEndDrag(PointerEvent pointer) => RecordedEvents.Add($"{Name} end");
    }

    private sealed class HoverRecorder : Component, IPointerEnterListener, IPointerExitListener
    {
        public void OnPointerEnter(PointerEvent pointer) => RecordedEvents.Add($"{Name} enter");

        public void OnPointerExit(PointerEvent pointer) => RecordedEvents.Add($"{Name} exit");
    }
}
