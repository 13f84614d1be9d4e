namespace Proj_pavik;

/// <summary>Holds the services of the battle and moves its bullets and weapons every frame, bullets first, and before any ship moves.</summary>
/// <remarks>What must not outlive the battle runs as a routine of this component.</remarks>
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

    /// <summary>Prepares all services, also when they are active already.</summary>
    public void ReInitAll()
    {
        isActive = true;
        BattleLayers.SetContacts();
        foreach (var service in stageSingles)
            service.ReInit();
    }

    /// <summary>Does nothing when the services are not active.</summary>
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
