using System.Reflection;
using Pavik.ContentBuilder;

if (args is ["package", var builtFolder, var packageFolder, var version])
{
    // The engine looks for relative paths inside the content folder, so it would not find this folder by a relative path.
    var content = Path.GetFullPath(builtFolder);
    using var runtime = new Runtime(new RuntimeOptions { ContentFolder = content });
    PackageBuilder.WritePackage(Path.Combine(content, AssetStore.BundleFolder), packageFolder, long.Parse(version), new VexaEncryption());
    return 0;
}

if (args is not [var contentFolder, var outputFolder, .. { Length: <= 1 } programFolder])
{
    Console.Error.WriteLine("""
        Pavik.ContentBuilder CONTENT BUILT [PROGRAM]
            builds what has changed in the folder CONTENT into the folder BUILT, and brings it to PROGRAM, the folder "content" beside a program;
            ends with 0, or with 1 after a line for each mistake, which leaves the program's content as it was
        Pavik.ContentBuilder package BUILT FOLDER VERSION
            makes a package for a content server out of built content
        """);
    return 2;
}

// Bundles, their assets and parts of these are built in parallel and wait for each other.
// By itself, the thread pool adds threads too slowly for this.
ThreadPool.SetMinThreads(Environment.ProcessorCount * 8, 1);

// Loads the classes of the game's components. Only templates refer to them, so .NET would not load their assembly by itself.
Assembly.Load("Pavik.Game");
using var built = new BuildOutputFolder(outputFolder);
if (!new ContentBuild(Path.GetFullPath(contentFolder), built, Console.WriteLine, GameConst.BundleSeed).Run())
    return 1;
if (programFolder is [var folder])
    ProgramContent.Update(contentFolder, built, folder);
return 0;
