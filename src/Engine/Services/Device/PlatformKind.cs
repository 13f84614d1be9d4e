/*
 * Tells a desktop from two mobile systems; Desktop is the default value, 0.
 */
namespace Pavik.Engine;

public enum PlatformKind
{
    Desktop,
    Android,
    Ios,
}
