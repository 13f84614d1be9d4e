/*
 * Checks three shields: the block shield that stores charges, the counter shield that a buff opens
 * and closes, and the ring of pieces around a ship. The first is driven by calling Update with
 * whole steps of time, the second through the callback of its effect, and the third by adding
 * pieces, so no test here has to run frames.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ShieldTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly RunTimeShip_P ship = PlayerShipFactory.Create();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EachShipOfTheLineUpKeepsItsShieldCharges()
    {
        var shield = ship.GetPlayerBlockShield()!;
        // Until a maximum and a charging time are set, no amount of time yields a charge.
        shield.Update(100);
        Assert.Equal(0, shield.ChargeCount);
        shield.SetMaxNumAndCD(1, 3, 5, true);
        // With 5 per charge, 12 steps of 1 give charges at 5 and 10.
        for (var i = 0; i < 12; i++)
            shield.Update(1);
        Assert.Equal(2, shield.ChargeCount);
        shield.SetMaxNumAndCD(2, 2, 5, false);
        shield.Switch(false, 1);
        shield.SetMaxNumAndCD(1, 3, 5, false);
        Assert.Equal(2, shield.ChargeCount);
        // The reset empties only the entry in use; entry 2 still has its charge afterwards.
        shield.ReSet();
        Assert.False(shield.HasLeft());
        shield.SetMaxNumAndCD(2, 2, 5, false);
        Assert.Equal(1, shield.ChargeCount);
    }

    [Fact]
    public void ACounterShieldEndsAfterItsNumberOfReflectedBullets()
    {
        var template = SceneObject.CreateTemplate("counter");
        template.AddComponent<BulletCounterTrigger>();
        AssetLoader.Instance.PrefabDic["Item/PaVik_eff_Counter"] = template;
        TestRows.AddRows(HighActionDictionary.Instance,
            """
            {"id":7,"buffDurationType":2,"Duration":10,
             "AddActions":[{"name":"BA_StartCounterShield","values":["7","2","10"]}],
             "RemoveActions":[{"name":"BA_FinishCounterShield","values":["7"]}]}
            """);
        // The ship from the field was built before the effect's template was registered, so a new
        // one is needed that carries the effect.
        var other = StageHelper.InsPlayer(PlayerShipFactory.ShipId, Vector3.Zero)!;
        StageDataManager.SetRunTimeShip(other);
        var effect = other.GetShipView().GetComponentInChildren<BulletCounterTrigger>(includeInactive: true)!;
        other.AddBuff(7);
        Assert.True(effect.SceneObject.ActiveSelf);
        effect.ConsumeCounter!(1);
        Assert.True(other.HasBuff(7));
        effect.ConsumeCounter!(1);
        // No time has passed, so it is the second bullet that ends the buff, not its duration.
        Assert.Equal((false, false), (other.HasBuff(7), effect.SceneObject.ActiveSelf));
    }

    [Fact]
    public void ThePiecesOfTheRingShieldAreSpacedEvenly()
    {
        AssetLoader.Instance.PrefabDic["Item/AroundShield"] = SceneObject.CreateTemplate("piece");
        var view = new SceneObject("ship");
        var shield = new AroundShield(view);
        foreach (var expected in (int[])[3, 4, 5, 6, 6])
        {
            shield.Add();
            var pieces = view.Transform.FirstChild!;
            Assert.Equal(expected, pieces.ChildCount);
            // With 4 pieces the last one is at 90 * 3 + 90 = 360, which reads as 0. Angles below
            // 90 therefore get 360 added before the comparison.
            Assert.Equal(
                360 / expected * (expected - 1) + 90,
                pieces.LastChild!.LocalEulerAngles.Z + (pieces.LastChild.LocalEulerAngles.Z < 90 ? 360 : 0),
                0.01f);
        }
    }
}
