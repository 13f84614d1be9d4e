/*
 * Checks how the player arranges ships in the three places of SwitchShipUI by dragging and
 * tapping, and how a single FightPrepareItem reacts when it is locked. LineUpLetters writes and
 * reads the line-up as letters, so "AB-" means the first two ships and an empty last place. A test
 * sets the letters, opens the window, sends input and compares the letters again. The constructor
 * makes sure that ships A, B and C are owned; D is used as one that isn't.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class LineUpTests : IDisposable
{
    /// <summary>
    /// The order is that of the letters: the leading place first, then the two others.
    /// </summary>
    private static readonly string[] PlaceKeys = [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];

    private readonly PlayerRun player = new();
    /// <summary>
    /// A ship's letter is its position in this table, so the ids are read only after PlayerRun has
    /// started the game.
    /// </summary>
    private readonly int[] shipIds = [.. ShipShowDataDictionary.GetParamList().Select(static ship => ship.id)];

    public LineUpTests()
    {
        foreach (var ship in shipIds[..3])
            if (!PlayerShipControl.I.CheckOwnShip(ship))
                PlayerShipControl.I.UnlockShip(ship, star: 1, level: 1);
    }

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// Null while the window isn't open, which the test of the confirm button uses to see that it
    /// has closed.
    /// </summary>
    private static SwitchShipUI Window => UIModule.GetUI<SwitchShipUI>()!;

    // The ships in their places, each as the letter that the tests give it, and "-" for an empty place.
    private string LineUpLetters
    {
        // Ship ids become letters by their index: index 2 gives 'A' + 2 = 'C'. A place without a
        // ship gives '-'.
        get => string.Concat(PlaceKeys
            .Select(place => PlayerShipControl.I.GetShipShowData(place) is { } ship ? (char)('A' + Array.IndexOf(shipIds, ship.id)) : '-'));
        set
        {
            // Writes the settings directly, past the window, with 0 for an empty place. A value
            // shorter than three letters would leave the remaining places as they were.
            foreach (var (place, letter) in value.Index())
                SetDataManager.Instance.SetData(PlaceKeys[place], letter == '-' ? 0 : shipIds[letter - 'A']);
        }
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("ABC", "ShipBtn3", "MainShip", "CBA")]
    [InlineData("ABC", "ShipBtn1", "OtherShip1", "BAC")]
    [InlineData("AB-", "ShipBtn2", "OtherShip2", "A-B")]
    [InlineData("AB-", "ShipBtn1", "OtherShip1", "BA-")]
    [InlineData("ABC", "ShipBtn2", "closeBtn", "ABC")]
    [InlineData("AB-", "ship C", "MainShip", "CB-")]
    public void DraggedShipsChangePlaces(string before, string from, string to, string after)
    {
        LineUpLetters = before;
        OpenWindow();
        // A ship dropped on a taken place swaps with it, and on an empty one just moves there. A
        // ship from the list pushes out the one in the place, and a drop elsewhere changes
        // nothing.
        Drag(from.StartsWith("ship ") ? FindShipCell(from[^1]) : Window.Get(from), Window.Get(to));
        Assert.Equal(after, LineUpLetters);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TapsFillAndClearPlacesButALeadingShipIsRequired()
    {
        LineUpLetters = "A--";
        OpenWindow();
        player.Game.Tap(FindShipCell('C'));
        // A tap in the list puts the ship in the first empty place, so C goes second here, and B
        // goes first once that place is cleared.
        Assert.Equal("AC-", LineUpLetters);
        // The player doesn't own this ship yet.
        Assert.Null(TapHitTest.FindTapPosition(FindShipCell('D')) is { } place && FindShipCell('D').GetComponent<Button>()!.IsUsable ? place : null);

        player.Game.Tap(Window.Get("ShipBtn1"));
        Assert.Equal("-C-", LineUpLetters);
        player.Game.Press<SwitchShipUI>("confirmBtn");
        player.Game.RunFrames(30);
        // With the leading place empty, confirming must not close the window, even after 30
        // frames.
        Assert.NotNull(Window);
        player.Game.Tap(FindShipCell('B'));
        player.Game.Press<SwitchShipUI>("confirmBtn");
        player.Game.RunUntil(static () => Window is null);
        Assert.Equal("BC-", LineUpLetters);
    }

    [Fact]
    public void OnlyTheLeadingPlaceTakesAShipInSingleShipModes()
    {
        LineUpLetters = "A--";
        OpenWindow(true);
        Drag(FindShipCell('B'), Window.Get("OtherShip1"));
        // The second place is empty, yet in this mode it refuses the ship.
        Assert.Equal("A--", LineUpLetters);
        Drag(FindShipCell('B'), Window.Get("MainShip"));
        Assert.Equal("B--", LineUpLetters);
    }

    [Theory]
    [InlineData(false, "", "", 1, true)]
    [InlineData(false, "ship_kestrel", "", 1, false)]
    [InlineData(true, "", "Win mission 2-5 first", 0, false)]
    public void APlaceIsChosenUnlessItIsLocked(bool isLocked, string ship, string hint, int chosen, bool hasMark)
    {
        var place = TestBundle.CreateObject("""
            <Object Name="Place" Rect="size=100x100">
              <FightPrepareItem HasUnSelect="true" shipIcon="Icon" NotSelect="Mark" btn_Select="Choose" btn_UnSelect="Back" Txt_Unlock="Hint"/>
              <Object Name="Icon" Rect="stretch"> <Image/> </Object>
              <Object Name="Mark" Rect="stretch"/>
              <Object Name="Choose" Rect="stretch"> <Button/> </Object>
              <Object Name="Back" Rect="stretch"> <Button/> </Object>
              <Object Name="Hint" Rect="stretch"> <Text/> </Object>
            </Object>
            """).GetComponent<FightPrepareItem>()!;
        var (choices, returns) = (0, 0);
        // The number 2005 appears as mission "2-5" in the hint, and only when the place is locked.
        place.RefreshView(2, isLocked, 2005, ship, _ => choices++, _ => returns++);
        // Invoke calls the handlers without a finger, so hidden buttons answer too. A locked place
        // must therefore refuse the choice in its handler, while the other button always reports
        // back.
        place.btn_Select!.Clicked.Invoke();
        place.btn_UnSelect.Clicked.Invoke();
        // The mark is seen only on an open place without a ship, and the button for taking back
        // only when there is a ship.
        Assert.Equal(
            (chosen, 1, hint, hasMark, ship.Length > 0),
            (choices, returns, place.Txt_Unlock!.Content, place.NotSelect.ActiveSelf, place.btn_UnSelect.SceneObject.ActiveSelf));
    }

    private void OpenWindow(params object?[] args)
    {
        UIModule.Show<SwitchShipUI>(args);
        // The window loads over some frames, and the 30 after that let it come to rest before
        // positions are read.
        player.Game.RunUntil(static () => Window.isInstance);
        player.Game.RunFrames(30);
    }

    /// <summary>
    /// Relies on the list showing the ships in the order of the table, so that a letter finds its
    /// cell.
    /// </summary>
    private SceneObject FindShipCell(char letter)
        => Window.Cells<SwitchShipItem>("ShipItemContent")[letter - 'A'].Get("ShipIconBtn");

    private void Drag(SceneObject from, SceneObject to)
    {
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerDown, GetScreenPosition(from)));
        // A small move of 50 comes first, so that the drag begins on the ship itself before the
        // finger jumps to the target.
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerMove, GetScreenPosition(from) + new Vector2(0, 50)));
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerMove, GetScreenPosition(to)));
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
    }

    // Returns the place of the part on the screen, measured from the upper left as in input events.
    private static Vector2 GetScreenPosition(SceneObject target)
    {
        // Takes the centre of the rectangle without asking whether a finger can reach it, unlike a
        // tap. A covered part therefore doesn't throw here.
        var seen = UIModule.UICamera!.WorldToScreen(target.Transform.ToWorldPoint(new Vector3(target.RectTransform.Rect.Center, 0)));
        return new Vector2(seen.X, FrameData.Height - seen.Y);
    }
}
