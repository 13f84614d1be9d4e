using System.Reflection;
using Pavik.ContentBuilder;

if (args is not [var contentFolder, var outputFolder])
{
    Console.Error.WriteLine("Give two folders: the content to build, and where to put it.");
    return 2;
}

// Templates name the game's components, but no code here does, so nothing else would load them.
Assembly.Load("Pavik.Game");
return new ContentBuild(contentFolder, outputFolder, Console.WriteLine).Run() ? 0 : 1;
