/*
 * Turns two global events into camera shakes: both handlers end in the CameraShake found on
 * creation, one with a number, the other with a preset loaded by name.
 */
namespace Proj_pavik;

/// <summary>Shakes the battle's camera when an event asks for it.</summary>
public sealed class StageShakeControl : Component
{
    private CameraShake? shakeComponent;

    protected override void OnCreated()
    {
        shakeComponent = GetComponent<CameraShake>();
        MsgDispatcher.AddEventListener(MyGlobalEventType.Camera_Shake, OnCameraShake);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Camera_ShakeByName, OnCameraShakeByName);
    }

    protected override void OnDestroyed()
    {
        // Must mirror the registrations in OnCreated, or events could still reach this component
        // after its destruction.
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Camera_Shake, OnCameraShake);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Camera_ShakeByName, OnCameraShakeByName);
    }

    /// <summary>
    /// Without a CameraShake, the arguments are not even read.
    /// </summary>
    private void OnCameraShake(object?[]? args) => shakeComponent?.Play(args.Read<int>(0, MyGlobalEventType.Camera_Shake));

    /// <summary>
    /// An argument list of just 3 plays shake 3, while "Big" loads "Camera_Shake/Big"; a null name
    /// or preset plays nothing.
    /// </summary>
    private void OnCameraShakeByName(object?[]? args)
    {
        // Battle actions send the number of a shake instead of its name.
        if (args is [int])
            OnCameraShake(args);
        else if (args.Read<string>(0, MyGlobalEventType.Camera_ShakeByName) is { } name
            && AssetLoader.LoadAssetFormResources<ShakePreset>("Camera_Shake/" + name) is { } preset)
            shakeComponent?.Play(preset);
    }
}
