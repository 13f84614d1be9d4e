namespace Proj_pavik;

/// <summary>Does something to its owner.</summary>
public sealed class VlyEffectShot : VlyBaseShot
{
    /// <summary>A row of <see cref="HighAction"/>.</summary>
    public int EffectID;

    internal override string? Problem => null;

    public override void Shot() => BattleActionInterpreter.InterpreterHighAction(runTimeShip, HighActionDictionary.GetParam(EffectID));
}
