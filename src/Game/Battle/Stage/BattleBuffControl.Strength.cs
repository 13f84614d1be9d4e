namespace Proj_pavik;

/// <content>Measures how strong the player's ship is, and how strong the enemies of the infinity mode are.</content>
public sealed partial class BattleBuffControl
{
    private const float Thousandth = 0.001f;

    private static int InfinityWaveId => (InfinityDifficulty * WaveIdsPerDifficulty) + StageConstData.GetStageData(StrConst.CurrentWaveIndex);

    private static bool IsInBattle => Ship is not null && !GlobalConstData.CompairBattleStatus(BattleEnum.Home);

    /// <summary>Returns a value of the player's ship that is a whole number, by its code; 0 for an unknown code, or if there is no ship.</summary>
    public long GetPlayerValueLong(int code) => code switch
    {
        1 => Ship?.HP.GetValueCur(),
        2 => Ship?.ATK.GetValueMax(),
        3 => Ship?.FixATK.GetValueMax(),
        4 => Ship?.FixDef.GetValueMax(),
        12 => Ship?.DodgePer.GetValueMax(),
        13 => Ship?.CritPer.GetValueMax(),
        _ => null,
    } ?? 0;

    /// <summary>Returns a value of the player's ship that is a factor or a share, see <see cref="GetPlayerValueLong"/>.</summary>
    public float GetPlayerValueFloat(int code) => code switch
    {
        5 => Ship?.DefensePer,
        6 => Ship?.ATKSpeedPlus,
        7 => Ship?.CritPlus,
        8 => Ship?.AtkAddPlus,
        9 => Ship?.EnemyEnerjyPlus,
        10 => Ship?.BossEnerjyPlus,
        11 => Ship?.WingmanAttackPlus,
        _ => null,
    } is { } share ? share.GetValueMax() : 0;

    /// <summary>Returns how hard it is to kill the enemies of the present wave, as a factor. Returns 0 outside battles.</summary>
    public float GetEnemyRank()
        => IsInBattle && InfinityWaveDictionary.Contain(InfinityWaveId) && StageConstData.C_Stage is { } stage
            ? (MissionDictionary.GetParam(stage.id)?.HPdifficut ?? 0) * InfinityWaveDictionary.GetParam(InfinityWaveId)!.hpImprove
            : 0;

    public float GetPlayerRank()
        => IsInBattle ? Ship!.GetPlayerBattleRank((InfinityStageDictionary.GetParam(InfinityDifficulty)?.playerRankFactor ?? 0) * Thousandth) : 0;
}
