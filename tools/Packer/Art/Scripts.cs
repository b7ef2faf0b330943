namespace Packer;

/// <summary>Parses rig, clip and effect files, turning their faults into reports.</summary>
public static class Scripts
{
    public static List<T> Read<T>(PackContext context, string file, Func<IEnumerable<ScriptLine>, List<T>> parse)
    {
        try
        {
            return parse(ScriptLine.Split(file, File.ReadAllText(file)));
        }
        catch (ScriptException exception)
        {
            context.Error(file, exception.Line.Number, exception.Problem);
            return [];
        }
    }
}
