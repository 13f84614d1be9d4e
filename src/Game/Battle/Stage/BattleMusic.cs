namespace Proj_pavik;

/// <summary>The music of a battle. One piece begins them all; with the second wave that of the place takes over, and bosses have their own.</summary>
public sealed class BattleMusic : RichControlBase<BattleMusic>
{
    private const int Opening = 1001;
    private const int Bosses = 1100;
    private const int BossBanner = 1;

    private int playing;

    /// <summary>All that may be heard in that battle, as rows of the sound table.</summary>
    public static IEnumerable<AudioData> PiecesOf(Stage stage)
        => new[] { Opening, PieceOf(stage), stage.Vibe.Contains(BossBanner) ? Bosses : Opening }.Distinct().Select(AudioManager.Instance.GetAudioData).OfType<AudioData>();

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.OnModel_NewWave, OnNewWave);
        SwitchListener(true);
    }

    /// <summary>A battle begins.</summary>
    public void Begin() => Play(Opening);

    // Better the same piece all along than none.
    private static int PieceOf(Stage? stage) => stage is { Music: > 0 and var own } && AudioManager.Instance.GetAudioData(own) is not null ? own : Opening;

    private void OnNewWave(object?[]? args)
    {
        const string Event = MyGlobalEventType.OnModel_NewWave;
        var wave = args.Read<int>(0, Event);
        // Where waves are drawn, no banner warns of a boss.
        var isOfBoss = args.Read<int>(2, Event) == BossBanner || StageConstData.C_Stage?.Vibe.ElementAtOrDefault(wave) == BossBanner;
        if (!isOfBoss && wave < 1)
            return;
        var next = isOfBoss ? Bosses : PieceOf(StageConstData.C_Stage);
        if (next != playing)
            Play(next);
    }

    private void Play(int piece)
    {
        playing = piece;
        UIAudioManager.Instance.Play(AudioCompositeType.Single, piece);
    }
}
