namespace Game.Battle;

/// <summary>A spawn point for flying defenders.</summary>
public sealed class PlaneSpawn : SpawnPointComp;
