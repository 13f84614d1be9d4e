/*
 * Passes an event's name and JSON text to the Android activity helper; the two methods differ in
 * the call's name, so dropping repeats is left to the native side.
 */
namespace VexaSDK;

/// <summary>The native side's statistics.</summary>
internal static class ReportAndroid
{
    public static void OnNewEvent(string eventId, string jsonProperties)
        => AndroidClass.BaseActivityHelper.TellSilently("onNewEvent", ("eventId", eventId), ("jsonProperties", jsonProperties));

    public static void OnNewEventOnlyOnce(string eventId, string jsonProperties)
        => AndroidClass.BaseActivityHelper.TellSilently("onNewEventOnlyOnce", ("eventId", eventId), ("jsonProperties", jsonProperties));
}
