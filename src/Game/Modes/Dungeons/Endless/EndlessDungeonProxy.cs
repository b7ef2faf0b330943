/// <summary>The endless dungeon's progress. So far nobody has been down there.</summary>
public sealed class EndlessDungeonProxy : SingletonObject<EndlessDungeonProxy>
{
    public int GetCompletedLayer() => 0;
}
