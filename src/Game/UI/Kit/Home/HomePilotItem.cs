namespace Proj_pavik;

/// <summary>Shows somebody of the crew alive, by the template in the pilot's row.</summary>
public sealed class HomePilotItem : Component
{
    private const float HalfGrey = 0.5f;
    private const string Cheering = "2_Cheer";
    private const int CheerTrack = 1;

    private int shownPilot;
    private bool isUnlocked;
    private AssetHandle? template;
    private SceneObject? model;

    /// <param name="isUnlocked">Off, the pilot is half grey.</param>
    public void ShowPilot(int pilotId, bool isUnlocked)
    {
        if (pilotId == shownPilot)
            return;
        ReleasePilot();
        if (PilotShowConfigDictionary.GetParam(pilotId) is not { } row)
            return;
        (shownPilot, this.isUnlocked) = (pilotId, isUnlocked);
        template = GameContent.LoadTemplate($"Prefabs/Pilot/{row.PilotPrefab}", loaded => Place(loaded, row));
    }

    /// <summary>Somebody who is still on the way comes like that, too.</summary>
    public void SetGray(bool isUnlocked)
    {
        this.isUnlocked = isUnlocked;
        model?.GetComponentInChildren<SkeletonGraphic>()?.Grey = isUnlocked ? 0 : HalfGrey;
    }

    /// <summary>Is glad of a level or a star.</summary>
    public void Cheer() => model?.GetComponentInChildren<Skeleton>()?.Play(Cheering, CheerTrack, loops: false, mixing: 0);

    public void ReleasePilot()
    {
        model?.Destroy();
        template?.Release();
        (model, template, shownPilot) = (null, null, 0);
    }

    protected override void OnDestroyed() => ReleasePilot();

    private void Place(AssetHandle loaded, PilotShowConfig row)
    {
        if (loaded != template || !this.IsAlive() || loaded.AssetObject is not SceneObject pattern)
            return;
        model = pattern.Clone(Transform);
        (model.Transform.LocalScale, model.Transform.LocalPosition) = (row.PrefabScale, row.PrefabOffset);
        SetGray(isUnlocked);
    }
}
