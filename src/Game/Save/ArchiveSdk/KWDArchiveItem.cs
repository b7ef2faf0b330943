namespace Game.Save;

/// <summary>One value to archive at a model path, whose segments are joined by dots.</summary>
public sealed record KWDArchiveItem(string path, object? value)
{
    public override string ToString() => $"\"path\":{path},\"value\":{value}";
}
