/*
 * Writes package notices or runs the PackStep classes over a content folder; the exit code is 0, 1
 * after problems or 2 for wrong arguments.
 */
using Packer;

// Must come before the count below, since this form has three arguments too.
if (args is ["notices", var notices, var publishedFiles])
{
    PackageNotices.Write(notices, File.ReadLines(publishedFiles));
    return 0;
}

if (args.Length != 3)
{
    Console.Error.WriteLine("""
        Usage: Packer <content folder> <output folder> <reference assembly of the game>
               Packer notices <output file> <file with the path of each published file of a package>
        """);
    return 2;
}

var context = new PackContext(args[0], args[1], args[2]);
GameContent.Root = context.Output;

// Activator needs a parameterless constructor in each step.
var steps = typeof(PackStep).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(PackStep)) && !type.IsAbstract)
    .Select(type => (PackStep)Activator.CreateInstance(type)!)
    .OrderBy(step => step.Phase).ThenBy(step => step.GetType().Name);

foreach (var step in steps)
{
    step.Run(context);
}

File.WriteAllLines(context.Output + ".warnings.txt", context.Warnings);
return context.Problems == 0 ? 0 : 1;
