/*
 * Asks MSBuild which GameContent items the desktop project lists and checks that they lie in the
 * folder for the system; the platform is passed in as a property, so no case needs a machine of
 * its kind.
 */
namespace Pavik.Desktop.Tests;

public sealed class BuiltContentTests
{
    /// <param name="system">The system's name, as the SDK on such a machine gives it.</param>
    [Theory]
    [InlineData("win-x64", "Windows")]
    [InlineData("osx-arm64", "OSX")]
    [InlineData("linux-x64", "Linux")]
    public void BuiltContentGoesToTheFolderNamedAfterTheSystem(string system, string folder)
    {
        var (_, files, _) = Programs.Run("msbuild", Path.Combine(Programs.CheckoutFolder, "src/Desktop"), "-target:ListBuiltContent", "-getItem:GameContent",
            "-property:Configuration=Release", $"-property:NETCoreSdkPortableRuntimeIdentifier={system}", "-nodeReuse:false");
        Assert.Contains($"\"content/{folder}", files);
    }
}
