namespace Engine.Animation;

/// <summary>A fault in a rig, clip or effect file.</summary>
public sealed class ScriptException(ScriptLine line, string problem) : Exception($"{line.File}({line.Number}): {problem}")
{
    public ScriptLine Line => line;

    public string Problem => problem;
}
