namespace Game.Battle;

/// <summary>A spawn point for defenders on the road.</summary>
public sealed class MonsterSpawn : SpawnPointComp;
