namespace Proj_pavik;

/// <summary>A weapon without bullets: each shot runs a high action on the ship that owns it.</summary>
public sealed class VlyEffectShot : VlyBaseShot
{
    /// <summary>The row of <see cref="HighAction"/> that each shot runs.</summary>
    public int EffectID;

    internal override string? ConfigurationError => null;

    public override void Shot() => BattleActionInterpreter.InterpreterHighAction(runTimeShip, HighActionDictionary.GetParam(EffectID));
}
