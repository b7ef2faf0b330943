namespace Game.Battle;

/// <summary>Marks the node under which the spawn, location and settings records of one area sit, and adds them by name.</summary>
public sealed class ConfigComponent : FieldRecord
{
    public int id { get; set; }

    public AreaCommonComp CreateCommonConfig() => Create("config", new AreaCommonComp());

    public SpawnRule CreateSpawnConfig() => Create("rule", new SpawnRule());

    public NormalSpawn CreateCommonSpawnPoint() => CreateSpawn("nomal_sp", new NormalSpawn());

    public PartnerSpawn CreatePartnerSpawnPoint()
    {
        var spawn = Create("partner_sp", new PartnerSpawn());
        spawn.Init();
        return spawn;
    }

    private T CreateSpawn<T>(string name, T point)
        where T : SpawnPointComp
    {
        Create(name, point);
        point.Node.Add(new FieldNode("begin"));
        point.Node.Add(new FieldNode("end"));
        return point;
    }

    // A new node lies at the origin of the field, wherever its area is.
    private T Create<T>(string name, T record)
        where T : FieldRecord
    {
        var origin = -Node.WorldPosition;
        Node.Add(new FieldNode(name, origin.X, origin.Y, [record]));
        return record;
    }
}
