namespace Game.Battle;

/// <summary>One area of a field: its horizontal bounds and the paths of the nodes that hold its buildings.</summary>
public sealed record FieldStageData(int id, float leftX, float rightX, IReadOnlyList<string> objects);
