namespace Engine.Canvas;

/// <summary>A mistake in a view file, with the place where it stands.</summary>
public sealed class MarkupException(string file, int line, string problem) : Exception($"{file}({line}): {problem}")
{
    public string File { get; } = file;

    public int Line { get; } = line;

    public string Problem { get; } = problem;
}
