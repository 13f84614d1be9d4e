using System.Reflection;
using Pavik.ContentBuilder;

if (args is ["package", var builtFolder, var packageFolder, var version])
{
    using var runtime = new Runtime(new RuntimeOptions { ContentFolder = builtFolder });
    PackageBuild.Write(Path.Combine(builtFolder, AssetStore.Folder), packageFolder, long.Parse(version), new VexaEncryption());
    return 0;
}

if (args is not [var contentFolder, var outputFolder, .. { Length: <= 1 } seed])
{
    Console.Error.WriteLine("Give two folders: the content to build, and where to put it; then a seed if bundles are not to be read at a glance.");
    return 2;
}

// Bundles, their assets and parts of those are made side by side and wait for each other; the pool alone adds a thread only now and then.
ThreadPool.SetMinThreads(Environment.ProcessorCount * 8, 1);

// Templates name the game's components, but no code here does, so nothing else would load them.
Assembly.Load("Pavik.Game");
return new ContentBuild(contentFolder, outputFolder, Console.WriteLine, seed.FirstOrDefault("")).Run() ? 0 : 1;
