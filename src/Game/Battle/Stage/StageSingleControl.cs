namespace Proj_pavik;

/// <summary>Holds the services of the battle. In every frame, it first moves the bullets and then lets the weapons shoot, before any ship moves.</summary>
/// <remarks>Routines that must not go on after the battle run on this component.</remarks>
[FrameOrder(-10)]
public sealed class StageSingleControl : SingletonComponent<StageSingleControl>
{
    public readonly VlyBulletUpdateManager VlyBulletUpdateManager = new();
    public readonly VlyLinkManager VlyLinkManager = new();
    public readonly VlyShotManager VlyShotManager = new();
    public readonly VlyTimer VlyTimer = new();
    public readonly RaycastHit2DArrayPool RaycastHit2DArrayPool = new();
    public readonly BuffListPool BuffListPool = new();
    public readonly Stage_WingmanControl Stage_WingmanControl = new();

    private readonly IStageSingle[] stageSingles;
    private bool isActive;

    public StageSingleControl() => stageSingles =
        [VlyBulletUpdateManager, VlyLinkManager, VlyShotManager, VlyTimer, RaycastHit2DArrayPool, BuffListPool, Stage_WingmanControl];

    /// <summary>Prepares all services, even if they are already active.</summary>
    public void ReInitAll()
    {
        isActive = true;
        BattleLayers.ConfigureCollisions();
        foreach (var service in stageSingles)
            service.ReInit();
    }

    /// <summary>Ends all services; does nothing when they are not active.</summary>
    public void ReleaseAll()
    {
        if (!isActive)
            return;
        isActive = false;
        StopAllRoutines();
        foreach (var service in stageSingles)
            service.Release();
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        VlyTimer.UpdateTimes();
        VlyBulletUpdateManager.UpdateBullets(VlyTimer.deltaTime);
        VlyShotManager.UpdateShots(VlyTimer.deltaTime);
    }
}
