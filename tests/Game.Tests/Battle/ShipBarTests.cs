/*
 * Checks the bars that show the ship's health and shield, and the charging that the shield bar
 * sets up. The health bar is built from bare sprites and read through the shader value it writes.
 * The shield tests need a ship from the factory, because the bars act on its block shield when a
 * message names a weapon row.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ShipBarTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheHealthBarMovesSmoothlyAndItsBackBarFollowsLater()
    {
        var target = new SceneObject("ship");
        var template = SceneObject.CreateTemplate("bar");
        var (front, back) = (SceneObject.CreateTemplate("front"), SceneObject.CreateTemplate("back"));
        front.AddComponent<SpriteRenderer>();
        back.AddComponent<SpriteRenderer>();
        front.Transform.SetParent(template.Transform);
        back.Transform.SetParent(template.Transform);
        var made = template.AddComponent<ShipHPCtr>();
        (made.HP, made.HP_A) = (front, back);
        var bar = template.Clone(target.Transform).GetComponent<ShipHPCtr>()!;
        game.RunFrames(2);

        bar.OnHPPrecentChange(40);
        game.RunFrames(18);
        // Halfway from 1 to 0.4 the front bar is at 0.7, and the back bar has not started yet.
        Assert.Equal(0.7f, GetProgress(bar.HP!), 0.02f);
        Assert.Equal(1, GetProgress(bar.HP_A!));
        game.RunFrames(50);
        Assert.Equal(0.4f, GetProgress(bar.HP!), 0.001f);
        // After 68 frames the front bar has arrived and the back bar is about halfway.
        Assert.Equal(0.7f, GetProgress(bar.HP_A!), 0.05f);
        game.RunFrames(50);
        Assert.Equal(0.4f, GetProgress(bar.HP_A!), 0.001f);

        target.Transform.Position = new Vector3(7, 5, 0);
        game.RunFrames();
        Assert.Equal(7, bar.Transform.Position.X);
        target.Destroy();
        // The bar must not outlive its ship, so it is gone soon after the ship is destroyed.
        game.RunFrames(2);
        Assert.False(bar.IsAlive());
    }

    [Theory]
    [InlineData("5;8", 2)]
    [InlineData("8", 0)]
    public void TheShieldChargesByTheTimesInTheWeaponRow(string times, int charges)
    {
        var ship = PlayerShipFactory.Create();
        var bars = new SceneObject("bars");
        bars.AddComponent<ShipSkillCtr>();
        bars.AddComponent<ShipShieldCtr>();
        TestRows.AddRows(PlayerShipWeaponDictionary.Instance, $$"""{"id":15,"ShipId":1,"SkillID":["{{times}}","2"]}""");
        MsgDispatcher.SendMessage(MyGlobalEventType.SetSkillCharge, 15, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.SetShieldCharge, 15, 1);
        game.RunFrames(7 * 60);
        // After 7 seconds a charging time of 5 would have given a charge, so the first number in
        // the row is not the shield's time.
        Assert.Equal(0, ship.GetPlayerBlockShield()!.ChargeCount);
        game.RunFrames(20 * 60);
        // With a single number in the row, the shield has no charge even after 27 seconds in all.
        Assert.Equal(charges, ship.GetPlayerBlockShield()!.ChargeCount);
    }

    [Fact]
    public void AShieldChargeIsShownEvenOnAShipThatCannotRecharge()
    {
        var ship = PlayerShipFactory.Create();
        var bars = new SceneObject("bars");
        var frame = SceneObject.CreateTemplate("frame").Clone(bars.Transform);
        bars.AddComponent<ShipShieldCtr>().ShieldBg = frame;
        game.RunFrames(2);
        // Hiding the frame by hand gives a known start, so the first charge has to make it
        // visible.
        frame.SetActive(false);
        // The empty list leaves the shield without a charging time.
        TestRows.AddRows(PlayerShipWeaponDictionary.Instance, """{"id":15,"ShipId":1,"SkillID":[]}""");
        foreach (var isHeld in (bool[])[true, false, true])
        {
            ship.GetPlayerBlockShield()!.Switch(isHeld, 1);
            // The bar needs frames to notice the change, whereas the message below is checked at
            // once, before any frame could repair the display.
            game.RunFrames(2);
            Assert.Equal(isHeld, frame.ActiveSelf);
            // When the weapons change, the game sends this message again. The new weapons can't recharge the shield, but the frame must not change.
            MsgDispatcher.SendMessage(MyGlobalEventType.SetShieldCharge, 15, 1);
            Assert.Equal(isHeld, frame.ActiveSelf);
        }
    }

    /// <summary>
    /// A full bar has the value 1, and 0.4 stands for 40 percent health.
    /// </summary>
    private static float GetProgress(SceneObject bar) => bar.GetComponent<SpriteRenderer>()!.ShaderValues.GetFloat("_Progress");
}
