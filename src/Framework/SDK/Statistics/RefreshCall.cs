/*
 * Calls a RefreshDelegate with the value alone; any other callback must be a RefreshDelegateV2,
 * which gets an empty array for null arguments.
 */
namespace CommonGameModule.Statistics;

/// <summary>A callback that <see cref="RefreshData"/> calls.</summary>
internal readonly record struct RefreshCall(Delegate Callback, object[]? CallbackArguments = null)
{
    public void Invoke(long value)
    {
        if (Callback is RefreshDelegate plain)
            plain(value);
        else
            ((RefreshDelegateV2)Callback)(value, CallbackArguments ?? []);
    }
}
