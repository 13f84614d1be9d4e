namespace Proj_pavik;

/// <summary>Plays the music of a battle.</summary>
/// <remarks>Every battle begins with the same piece. From the second wave on, the stage's own piece plays, and bosses have a piece of their own.</remarks>
public sealed class BattleMusic : RichControlBase<BattleMusic>
{
    private const int OpeningTrackId = 1001;
    private const int BossTrackId = 1100;
    private const int BossBannerId = 1;

    private int playingTrackId;

    /// <summary>Returns all pieces of music that a battle of the stage may play, as rows of the sound table.</summary>
    public static IEnumerable<AudioData> GetTracks(Stage stage)
    {
        int[] trackIds = [OpeningTrackId, GetTrackId(stage), stage.Vibe.Contains(BossBannerId) ? BossTrackId : OpeningTrackId];
        return trackIds.Distinct().Select(AudioManager.Instance.GetAudioData).OfType<AudioData>();
    }

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.OnModel_NewWave, OnNewWave);
        SwitchListener(true);
    }

    /// <summary>Starts the music of a battle.</summary>
    public void PlayOpening() => Play(OpeningTrackId);

    // A stage without music of its own keeps the opening piece.
    private static int GetTrackId(Stage? stage)
        => stage is { Music: > 0 and var own } && AudioManager.Instance.GetAudioData(own) is not null ? own : OpeningTrackId;

    private void OnNewWave(object?[]? args)
    {
        const string Event = MyGlobalEventType.OnModel_NewWave;
        var wave = args.Read<int>(0, Event);
        // In modes with random waves, the event does not say that a boss comes, so the stage's list of banners is checked, too.
        var isOfBoss = args.Read<int>(2, Event) == BossBannerId || StageConstData.C_Stage?.Vibe.ElementAtOrDefault(wave) == BossBannerId;
        if (!isOfBoss && wave < 1)
            return;
        var next = isOfBoss ? BossTrackId : GetTrackId(StageConstData.C_Stage);
        if (next != playingTrackId)
            Play(next);
    }

    private void Play(int piece)
    {
        playingTrackId = piece;
        UIAudioManager.Instance.Play(AudioCompositeType.Single, piece);
    }
}
