namespace SpawnRuntime;

/// <summary>Turns the spawn rules and points of one area into timed births.</summary>
public sealed class Breeder
{
    private readonly List<Spawn> _spawns = [];
    private readonly DelBirthing _onBirthing;

    // Of several rules only the last one gets the nests and decides when the area is spent.
    private readonly Spawn? _rule;

    public Breeder(Area area, DelBirthing onBirthing)
    {
        _onBirthing = onBirthing;
        var picker = new MonsterAdaptor();
        foreach (var rule in area.GetConfig<SpawnRule>())
        {
            _spawns.Add(_rule = new SpawnMonster(SpawnData.CreateWithSpawnRule(rule), Hatch, new SpawnAdaptor(picker)));
        }

        foreach (var point in area.GetConfig<SpawnPointComp>())
        {
            var owner = _rule;
            if (point is CivilianSpawn civilians)
            {
                owner = new SpawnCivilian(SpawnData.CreateWithSpawnPointComp(civilians), Hatch, new SpawnAdaptor(new SimpleAdaptor()));
                _spawns.Add(owner);
            }

            if (point is not NormalSpawn)
            {
                owner?.Nests.AddNest(Nest.CreateNest(point));
            }
        }
    }

    public delegate void DelBirthing(Vector2 begin, Vector2 end, int tableID);

    public void Launch() => _spawns.ForEach(spawn => spawn.Launch());

    /// <summary>Stops all births and makes the area ready to be played again.</summary>
    public void Reset()
    {
        foreach (var spawn in _spawns)
        {
            spawn.Reset();
            spawn.Enable = false;
        }
    }

    /// <summary>Whether no more defenders will come.</summary>
    public bool HasFinished() => _rule?.HasFinished() ?? true;

    private void Hatch(Spawn spawn)
    {
        var tableID = spawn.GetDerivant();
        try
        {
            if (spawn.Nests.GetNest(PropertiesProducer.GetRoleType(tableID)) is { } nest)
            {
                _onBirthing(nest.BeginPoint, nest.EndPoint, tableID);
            }
        }
        catch (Exception error)
        {
            // The rest of the wave must still come, or the area could never be won.
            Log.Error($"策划关卡编辑器或Sprite表有毛病\n=\n{error}\n=");
        }
    }
}
