namespace Game.Battle;

/// <summary>A point for one kind of unit in batches. No level sends anything from it.</summary>
public sealed class NormalSpawn : SpawnPointComp
{
    public int tableID { get; set; }

    public int batchMaxNumber { get; set; }

    public long intervalSecondTime { get; set; }

    public bool gratis { get; set; }
}
