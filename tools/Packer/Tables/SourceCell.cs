namespace Packer;

/// <summary>The text of a cell and the place where it was written.</summary>
public sealed record SourceCell(string Text, string File, int Line);
