namespace Proj_pavik;

/// <summary>Shows a pilot as an animated figure, made from the template in the pilot's row.</summary>
public sealed class HomePilotItem : Component
{
    private const float LockedGreyAmount = 0.5f;
    private const string CheerAnimation = "2_Cheer";
    private const int CheerTrack = 1;

    private int displayedPilotId;
    private bool isUnlocked;
    private AssetHandle? templateHandle;
    private SceneObject? model;

    /// <param name="isUnlocked">If false, the pilot is shown half grey.</param>
    public void ShowPilot(int pilotId, bool isUnlocked)
    {
        if (pilotId == displayedPilotId)
            return;
        ReleasePilot();
        if (PilotShowConfigDictionary.GetParam(pilotId) is not { } row)
            return;
        displayedPilotId = pilotId;
        this.isUnlocked = isUnlocked;
        templateHandle = GameContent.LoadTemplate($"Prefabs/Pilot/{row.PilotPrefab}", loaded => ShowLoadedPilot(loaded, row));
    }

    /// <summary>Shows the pilot half grey, or in full colour. This also works while the pilot's template is still being loaded.</summary>
    public void SetGray(bool isUnlocked)
    {
        this.isUnlocked = isUnlocked;
        model?.GetComponentInChildren<SkeletonGraphic>()?.GreyAmount = isUnlocked ? 0 : LockedGreyAmount;
    }

    /// <summary>Plays the pilot's cheer, for a new level or star.</summary>
    public void Cheer() => model?.GetComponentInChildren<Skeleton>()?.Play(CheerAnimation, CheerTrack, loops: false, mixSeconds: 0);

    public void ReleasePilot()
    {
        model?.Destroy();
        templateHandle?.Release();
        model = null;
        templateHandle = null;
        displayedPilotId = 0;
    }

    protected override void OnDestroyed() => ReleasePilot();

    private void ShowLoadedPilot(AssetHandle loaded, PilotShowConfig row)
    {
        if (loaded != templateHandle || !this.IsAlive() || loaded.AssetObject is not SceneObject pattern)
            return;
        model = pattern.Clone(Transform);
        model.Transform.LocalScale = row.PrefabScale;
        model.Transform.LocalPosition = row.PrefabOffset;
        SetGray(isUnlocked);
    }
}
