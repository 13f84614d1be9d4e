using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ShipBarTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheHealthBarMovesSmoothlyAndItsBackBarFollowsLater()
    {
        var target = new SceneObject("ship");
        var template = SceneObject.NewTemplate("bar");
        var (front, back) = (SceneObject.NewTemplate("front"), SceneObject.NewTemplate("back"));
        front.AddComponent<SpriteRenderer>();
        back.AddComponent<SpriteRenderer>();
        front.Transform.SetParent(template.Transform);
        back.Transform.SetParent(template.Transform);
        var made = template.AddComponent<ShipHPCtr>();
        (made.HP, made.HP_A) = (front, back);
        var bar = template.Clone(target.Transform).GetComponent<ShipHPCtr>()!;
        run.Frame(2);

        bar.OnHPPrecentChange(40);
        run.Frame(18);
        Assert.Equal(0.7f, Progress(bar.HP!), 0.02f);
        Assert.Equal(1, Progress(bar.HP_A!));
        run.Frame(50);
        Assert.Equal(0.4f, Progress(bar.HP!), 0.001f);
        Assert.Equal(0.7f, Progress(bar.HP_A!), 0.05f);
        run.Frame(50);
        Assert.Equal(0.4f, Progress(bar.HP_A!), 0.001f);

        target.Transform.Position = new Vector3(7, 5, 0);
        run.Frame();
        Assert.Equal(7, bar.Transform.Position.X);
        target.Destroy();
        run.Frame(2);
        Assert.False(bar.IsAlive());
    }

    [Theory]
    [InlineData("5;8", 2)]
    [InlineData("8", 0)]
    public void TheShieldChargesByTheTimesInTheWeaponRow(string times, int charges)
    {
        var ship = PlayerShipFactory.Make();
        var bars = new SceneObject("bars");
        bars.AddComponent<ShipSkillCtr>();
        bars.AddComponent<ShipShieldCtr>();
        TestRows.Put(PlayerShipWeaponDictionary.Instance, $$"""{"id":15,"ShipId":1,"SkillID":["{{times}}","2"]}""");
        MsgDispatcher.SendMessage(MyGlobalEventType.SetSkillCharge, 15, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.SetShieldCharge, 15, 1);
        run.Frame(7 * 60);
        Assert.Equal(0, ship.GetPlayerBlockShield()!.Count);
        run.Frame(20 * 60);
        Assert.Equal(charges, ship.GetPlayerBlockShield()!.Count);
    }

    [Fact]
    public void AShieldChargeIsShownEvenOnAShipThatCannotRecharge()
    {
        var ship = PlayerShipFactory.Make();
        var bars = new SceneObject("bars");
        var frame = SceneObject.NewTemplate("frame").Clone(bars.Transform);
        bars.AddComponent<ShipShieldCtr>().ShieldBg = frame;
        run.Frame(2);
        frame.SetActive(false);
        TestRows.Put(PlayerShipWeaponDictionary.Instance, """{"id":15,"ShipId":1,"SkillID":[]}""");
        foreach (var isHeld in (bool[])[true, false, true])
        {
            ship.GetPlayerBlockShield()!.Switch(isHeld, 1);
            run.Frame(2);
            Assert.Equal(isHeld, frame.ActiveSelf);
            // When the weapons change, the game sends this message again. The new weapons can't recharge the shield, but the frame must not change.
            MsgDispatcher.SendMessage(MyGlobalEventType.SetShieldCharge, 15, 1);
            Assert.Equal(isHeld, frame.ActiveSelf);
        }
    }

    private static float Progress(SceneObject bar) => bar.GetComponent<SpriteRenderer>()!.Values.GetFloat("_Progress");
}
