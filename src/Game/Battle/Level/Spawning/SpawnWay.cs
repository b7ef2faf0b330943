namespace SpawnRuntime;

/// <summary>The order in which a wave takes its units from its list.</summary>
public enum SpawnWay
{
    Random = 0,
    Sequence = 1,
}
