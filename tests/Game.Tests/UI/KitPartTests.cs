/*
 * Runs the kit's buttons, counter, item views and tabs from their real templates in a player's
 * game, and checks what they show and how they answer fingers and keys. AddPart clones a template
 * into the UI, the test sets it up through its own methods, and Game.RunFrames passes time and
 * input events to it. PressForFrames turns a press into such events at the place that
 * GetTapPosition finds. Durations are counted in frames, so a changed press or repeat time in a
 * part can require other frame counts here.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class KitPartTests : IDisposable
{
    /// <summary>
    /// A press of 3 frames counts as a tap, while one of 22 frames is already too long to select an
    /// item.
    /// </summary>
    private const int TapDurationFrames = 3;
    private const int HoldDurationFrames = 22;
    private const int RepairFoamItemId = 4002;

    private readonly PlayerRun player = new();

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void ALockedLookOverridesAnUnaffordablePriceAndTheSetLook()
    {
        var button = AddPart<KitButton>("UI/Kit/VideoButton");
        button.SetText("Buy");
        button.UnlockAndSetLook(ButtonLook.Take);
        button.SetPrice(new UserItemData(Gold, int.MaxValue));
        // No player can pay int.MaxValue, so the price replaces the Take look that was set.
        Assert.Equal(ButtonLook.Unaffordable, button.Look);
        button.Lock("After 3-10");
        // A text set while the button is locked must not replace the reason for the lock, but it
        // is kept and appears after unlocking.
        button.SetText("Buy it");
        Assert.Equal((ButtonLook.Locked, "After 3-10"), (button.Look, button.Label!.Content));
        // Unlocking brings back the price check as well, so Unaffordable wins over Take until
        // SetPrice() removes the price.
        button.UnlockAndSetLook(ButtonLook.Take);
        Assert.Equal((ButtonLook.Unaffordable, "Buy it"), (button.Look, button.Label.Content));
        button.SetPrice();
        Assert.Equal(ButtonLook.Take, button.Look);
    }

    [Fact]
    public void AButtonWithADiamondPriceIsNeverGolden()
    {
        var button = AddPart<KitButton>("UI/Kit/VideoButton");
        var (gold, diamonds) = (new UserItemData(Gold, 5), new UserItemData(Diamonds, 5));
        // The player must be able to pay each price below, or the look would be Unaffordable and
        // say nothing about the colour.
        Gold.GiveToPlayer(5);
        Diamonds.GiveToPlayer(5);
        button.UnlockAndSetLook(ButtonLook.Go);
        // One diamond price is enough to turn Go into Plain, even beside gold. The last entry has
        // no price and shows that Go comes back.
        UserItemData[][] prices = [[diamonds], [gold], [gold, diamonds], []];
        ButtonLook[] looks = [ButtonLook.Plain, ButtonLook.Go, ButtonLook.Plain, ButtonLook.Go];
        foreach (var (price, look) in prices.Zip(looks))
        {
            button.SetPrice(price);
            // The sprite is compared too, because Look alone could be right while the picture is
            // still that of the previous look.
            Assert.Equal((look, button.Faces![look].Picture), (button.Look, button.Picture!.Sprite));
        }
    }

    [Fact]
    public void APriceSetOnAHiddenButtonDoesNotOverlapItsIcon()
    {
        var button = AddPart<KitButton>("UI/Kit/VideoButton");
        // Text, look and price are all set while the button is inactive, so their places have to
        // be worked out once it is shown.
        button.SceneObject.SetActive(false);
        button.SetText("Open");
        button.UnlockAndSetLook(ButtonLook.Go);
        Gold.GiveToPlayer(2000);
        button.SetPrice(new UserItemData(Gold, 1800));
        button.SceneObject.SetActive(true);
        Game.RunFrames(2);
        // Corner 2 lies on the right edge and corner 0 on the left edge, so the icon must end
        // before the price begins.
        Assert.True(GetCorners(button.Mark!)[2].X < GetCorners(button.PriceView!)[0].X);
    }

    [Fact]
    public void APriceReturnsToItsPlaceWhenTheButtonLookChangesBack()
    {
        var button = AddPart<KitButton>("UI/Kit/PayButton");
        // With 2000 more gold, 7 and 1800 can be paid and int.MaxValue can't, so the calls below
        // switch between the set look and Unaffordable.
        Gold.GiveToPlayer(2000);
        button.UnlockAndSetLook(ButtonLook.Go);
        var tray = ShowPriceAndGetCorners(7);
        // The corners are not needed here; the wide price only has to leave its mark on the layout
        // before the next one is shown.
        ShowPriceAndGetCorners(1800);
        Assert.NotEqual(tray, ShowPriceAndGetCorners(int.MaxValue));
        Assert.Equal(tray, ShowPriceAndGetCorners(7));

        Vector3[] ShowPriceAndGetCorners(int gold)
        {
            button.SetPrice(new UserItemData(Gold, gold));
            // The layout gets two frames to settle before the corners are read.
            Game.RunFrames(2);
            return GetCorners(button.PriceView!);
        }
    }

    [Fact]
    public void ALongPriceKeepsItsIconSizeBesideALabel()
    {
        const int Alloy = 2001;
        var button = AddPart<KitButton>("UI/Kit/PayButton");
        button.SetText("Level up");
        button.SetPrice(new UserItemData(Gold, 9_999_000), new UserItemData(Alloy, 9999));
        Assert.Equal(ButtonLook.Unaffordable, button.Look);
        Game.RunFrames(2);
        // The label and two long amounts compete for the width. The icons must stay 64 wide, give
        // or take half a unit, and leave the shrinking to other parts.
        Assert.All(button.PriceView!.Tags, static tag => Assert.Equal(64, tag.Icon!.SceneObject.RectTransform.Rect.Width, 0.5f));
    }

    [Fact]
    public void APayButtonChargesOnceForADoubleTap()
    {
        var answers = new List<bool>();
        Gold.GiveToPlayer(150);
        var held = UserItemControl.I.GetItemNum(Gold);
        var button = AddPart<BtnItemPay>("UI/Kit/PayButton");
        button.InitBtn([Gold, 1], ItemWayInfo.Default, answers.Add);
        // The second InitBtn replaces the price and the callback of the first. If both stayed, a
        // press would add two answers or also charge 1 gold.
        button.InitBtn([Gold, held / 2], ItemWayInfo.Default, answers.Add);
        Game.RunFrames();
        Game.Tap(button.SceneObject, times: 2);
        // With 151 gold the price is 75, so 76 must be left after the double tap; a second charge
        // would leave 1.
        Assert.Equal(held - (held / 2), UserItemControl.I.GetItemNum(Gold));
        Game.Press(() => button.SceneObject);
        Game.Press(() => button.SceneObject);
        // The double tap gives the first answer. The next press still finds enough gold, and the
        // last finds 0 or 1 and is refused.
        Assert.Equal([true, true, false], answers);
        Assert.Equal(ButtonLook.Unaffordable, button.GetComponent<KitButton>()!.Look);
    }

    [Fact]
    public void ACounterCountsUpToItsNewValue()
    {
        var counter = AddPart<KitCounter>("UI/Kit/Counter");
        counter.Show("item_gold", 100);
        Assert.Equal("100", counter.CountLabel.Content);
        counter.CountTo(200);
        Game.RunFrames(12);
        // After 12 frames the number must be on its way, neither at the old value nor at the new
        // one.
        Assert.InRange(int.Parse(counter.CountLabel.Content), 101, 199);
        Game.RunFrames(20);
        // The scale has to be back at 1 when the counting ends, so that no later count starts from
        // an enlarged label.
        Assert.Equal(("200", 1), (counter.CountLabel.Content, counter.CountLabel.Transform.LocalScale.X));
    }

    [Fact]
    public void AHeldButtonRepeatsClicksWithoutAnExtraClickOnRelease()
    {
        var clicks = 0;
        var button = AddPart<LongPressButton>("UI/Kit/HeldButton");
        button.Clicked.Add(() => clicks++);
        PressForFrames(button, TapDurationFrames);
        Assert.Equal(1, clicks);
        // A held button clicks after 0.8 s, and then every 0.4 s.
        PressForFrames(button, 60 + 20);
        // At 60 frames a second the clicks fall on frames 48 and 72, and the next would come at
        // 96. A release at frame 80 must not add a third.
        Assert.Equal(1 + 2, clicks);
    }

    // While "Level up" is held, the button may get locked or open again at any moment.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AButtonLookDoesNotDependOnThePreviousLook(bool isHeld)
    {
        var button = AddPart<KitButton>("UI/Kit/HeldButton");
        foreach (var look in Enum.GetValues<ButtonLook>())
        {
            // Going from a look to itself gives the reference; each other look before it must lead
            // to the same sprites and heights.
            var expected = ChangeLookAndGetAppearance(look, look);
            foreach (var before in Enum.GetValues<ButtonLook>())
                Assert.Equal((look, before, expected), (look, before, ChangeLookAndGetAppearance(before, look)));
        }

        (Sprite?, Sprite?, float, float) ChangeLookAndGetAppearance(ButtonLook before, ButtonLook look)
        {
            ShowLook(before);
            Game.RunFrames(10);
            // The finger goes down under the old look and stays down while the look changes, which
            // is when a pressed picture or a lowered label could get stuck.
            if (isHeld)
                Game.RunFrames(10, new InputEvent(InputKind.PointerDown, GetTapPosition(button)));
            ShowLook(look);
            Game.RunFrames(10);
            var (picture, words) = (button.Picture!, button.Label!.RectTransform);
            var seen = (picture.Sprite, picture.StateSprite, picture.RectTransform.AnchoredPosition.Y, words.AnchoredPosition.Y);
            // The release ends the press before the next pair is tried; without it, one round
            // would influence the next.
            Game.RunFrames(10, new InputEvent(InputKind.PointerUp));
            return seen;
        }

        void ShowLook(ButtonLook look)
        {
            if (look == ButtonLook.Locked)
                button.Lock("Raise");
            else
                button.UnlockAndSetLook(look);
        }
    }

    [Fact]
    public void DraggingAwayFromAHeldButtonStopsItsClicks()
    {
        var clicks = 0;
        var button = AddPart<LongPressButton>("UI/Kit/HeldButton");
        button.Clicked.Add(() => clicks++);
        Game.RunFrames();
        var place = GetTapPosition(button);
        Game.RunFrames(60, new InputEvent(InputKind.PointerDown, place));
        Assert.Equal(1, clicks);
        // The finger leaves the button while still down. The 60 frames are enough for another
        // repeat if the press were still counted.
        Game.RunFrames(60, new InputEvent(InputKind.PointerMove, place + new Vector2(0, 300)));
        // When the finger comes back, it must not press the button again.
        Game.RunFrames(60, new InputEvent(InputKind.PointerMove, place));
        Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
        Assert.Equal(1, clicks);
    }

    // The second half of a double tap causes no click, but it makes the button the last one that was pressed.
    [Theory]
    [InlineData("UI/Kit/PayButton", 1, 1)]
    [InlineData("UI/Kit/PayButton", 2, 1)]
    [InlineData("UI/Kit/HeldButton", 1, 2)]
    public void TheReturnKeyDoesNotPressATappedPayButtonAgain(string template, int taps, int expected)
    {
        var clicks = 0;
        var button = AddPart<KitButton>(template);
        button.GetComponent<Button>()!.Clicked.Add(() => clicks++);
        Game.RunFrames();
        Game.Tap(button.SceneObject, taps);
        // The key comes a second or so after the tap, so it can't pass for the second half of a
        // double tap. The HeldButton case proves that the key does reach the last pressed button.
        Game.RunFrames(60);
        Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"));
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void ATapSelectsOnlyAnOwnedSupportItem()
    {
        var item = AddPart<UserItemView>("Prefabs/Item/UserItem");
        // Marks the mission that the item's LevelLimit names as passed, so that the level limit
        // doesn't decide the outcome.
        PlayDataManager.Instance.SetData(StrConst.P_M2 + SupportItemDictionary.GetParam(RepairFoamItemId)!.LevelLimit, (int)MissionFinishState.Pass);
        item.InitItem(RepairFoamItemId, count: 2, isSelectable: true, buyMode: 1);
        PressForFrames(item, TapDurationFrames);
        Assert.Equal((true, true, "x2"), (item.isUse, item.cell.HasCheckMark, item.cell.CountText));
        PressForFrames(item, TapDurationFrames);
        Assert.False(item.isUse);
        // A longer press only shows what the item is.
        PressForFrames(item, HoldDurationFrames);
        Assert.False(item.isUse);

        item.InitItem(RepairFoamItemId, count: 0, isSelectable: true, buyMode: 1);
        PressForFrames(item, TapDurationFrames);
        Assert.False(item.isUse);
        // A purchase raises the count from 0 to 1 and selects the item at once, without another
        // tap.
        item.BuySuccess(RepairFoamItemId, 1);
        Assert.Equal((true, "x1"), (item.isUse, item.cell.CountText));
        // A count of -1 shows no number, and setting the item up again drops the selection left by
        // the purchase.
        item.InitItem(RepairFoamItemId, count: -1, isSelectable: false, buyMode: 1);
        Assert.Equal((false, ""), (item.isUse, item.cell.CountText));
    }

    [Fact]
    public void DraggingAListByAnItemDoesNotSelectTheItem()
    {
        var item = AddPart<UserItemView>("Prefabs/Item/UserItem");
        item.Transform.Parent!.SceneObject.AddComponent<ScrollView>().Content = item.rectTransform;
        item.InitItem(RepairFoamItemId, count: 2, isSelectable: true, buyMode: 1);
        var place = GetTapPosition(item);
        Game.RunFrames(1, new InputEvent(InputKind.PointerDown, place));
        // The press lasts 1 + 2 frames, just as long as a tap, so only the movement of 40 can keep
        // the item from being selected.
        Game.RunFrames(2, new InputEvent(InputKind.PointerMove, place + new Vector2(0, 40)));
        Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
        Assert.False(item.isUse);
    }

    [Fact]
    public void AShipThatIsChosenHasARing()
    {
        var choice = AddPart<SelectComponent>("UI/Kit/ChooseShip");
        var ship = new ChooseShipItem();
        // ChooseShipItem is no component; it is bound to the cloned object here, which has to
        // happen before InitItem fills it.
        ship.InstantiateNoNewItem(choice.SceneObject);
        ship.InitItem(PlayerShipControl.I.GetAllShip().Values.First());
        PressForFrames(choice, TapDurationFrames);
        Assert.True(ship.Get("RectImg").ActiveSelf);
        ship.ShowTag(isShown: true, isMain: false);
        Assert.Equal("Waits", ship.Get<Text>("LeftTopText").Content);
    }

    [Fact]
    public void AHomeTabShowsWhetherItIsChosenOrLocked()
    {
        var clicks = 0;
        var bar = AddPart<ToggleGroup>("UI/Kit/TabBar");
        var (ship, shop) = (AddPart<HomeMenuItem>("UI/Kit/HomeTab", bar.Transform), AddPart<HomeMenuItem>("UI/Kit/HomeTab", bar.Transform));
        ship.InitItem(() => clicks++, isUnlocked: true);
        shop.InitItem(() => clicks++, isUnlocked: false);
        ship.toggle.IsOn = true;
        PressForFrames(ship, TapDurationFrames);
        PressForFrames(shop, TapDurationFrames);
        // Both tabs raise the same counter, so a click let through by the locked tab would make it
        // 2.
        Assert.Equal(1, clicks);
        Assert.True(shop.Transform.Find("Lock")!.SceneObject.ActiveSelf);
        shop.toggle.IsOn = true;
        // Switching the shop on from code works in spite of its lock, and the group switches the
        // ship off.
        Assert.Equal((false, true), (ship.toggle.IsOn, shop.toggle.SceneObject.ActiveSelf));
    }

    /// <summary>
    /// "UI/Kit/PayButton" opens the bundle "ui/kit/paybutton.prefab.strova3d" in lower case, but
    /// loads "PayButton" in its own spelling. Without a parent the clone goes below the UIMessage
    /// node.
    /// </summary>
    private static T AddPart<T>(string template, Transform? parent = null) where T : Component
        => Bundle.Open($"{template}.prefab.strova3d".ToLowerInvariant())!.Load<SceneObject>(template.Split('/')[^1])!
            .Clone(parent ?? FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage))).GetComponent<T>()!;

    private static Vector3[] GetCorners(Component part)
    {
        var corners = new Vector3[4];
        part.SceneObject.RectTransform.GetWorldCorners(corners);
        return corners;
    }

    // Returns the place of the part on the screen, measured from the upper left as in input events.
    private static Vector2 GetTapPosition(Component part)
        => TapHitTest.FindTapPosition(part.SceneObject) is { } place
            ? place with { Y = FrameData.Height - place.Y }
            : throw new InvalidOperationException($"No finger reaches '{part}'.");

    /// <summary>
    /// A frame runs first, so that a part just added or changed is in place before its position is
    /// looked up. The position is found only once, so the finger doesn't follow a part that moves.
    /// </summary>
    private void PressForFrames(Component part, int frames)
    {
        Game.RunFrames();
        var place = GetTapPosition(part);
        Game.RunFrames(frames, new InputEvent(InputKind.PointerDown, place));
        Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
    }
}
