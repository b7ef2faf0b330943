namespace Game.Battle;

/// <summary>One stretch of a level: its bounds, settings, houses and the places of the team.</summary>
public sealed class Area
{
    private readonly FieldNode _config;
    private readonly Dictionary<int, Building> _buildings = [];

    public Area(FieldStageData stage, ConfigComponent cfg, int index)
    {
        _config = cfg.Node;
        id = stage.id;
        left = stage.leftX;
        right = stage.rightX;
        this.index = index;

        var settings = GetConfig<AreaCommonComp>().FirstOrDefault();
        if (settings == null)
        {
            Log.Error($"没有找到小关卡{id}的配置，使用默认值");
        }

        type = settings?.type ?? AreaTypeEnum.Common;
        isTimeLimit = settings?.isTimeLimit ?? false;
        limitTime = settings?.limitTime ?? 0;

        var birth = FindMark(LocationCompType.主角的出生点);
        var start = FindMark(LocationCompType.主角在每一关的起始点);
        standStill = birth?.standStill ?? false;
        partnerBirthPositions = Formation.Partners(birth);
        partnerStartPositions = Formation.Partners(start);
        roleBirthPositions = Formation.Roles(birth);
        roleStartPositions = Formation.Roles(start);
    }

    public int id { get; }

    /// <summary>The place in the order of play, from 0.</summary>
    public int index { get; }

    public float left { get; }

    public float right { get; }

    public float Middle => (left + right) / 2;

    public AreaTypeEnum type { get; }

    public bool isTimeLimit { get; }

    /// <summary>Seconds.</summary>
    public float limitTime { get; }

    /// <summary>The picture of the area's boss, known once a boss area is prepared.</summary>
    public string? boosName { get; set; }

    /// <summary>Whether the partners keep their places here.</summary>
    public bool standStill { get; }

    public Vector2[]? partnerBirthPositions { get; }

    public Vector2[]? partnerStartPositions { get; }

    public Vector2[]? roleBirthPositions { get; }

    public Vector2[]? roleStartPositions { get; }

    public IEnumerable<T> GetConfig<T>()
        where T : FieldRecord => _config.GetAll<T>();

    /// <summary>The marks in the order of their kinds.</summary>
    public IEnumerable<LocationComp> GetLocationConfig() => GetConfig<LocationComp>().OrderBy(mark => mark.type);

    /// <summary>The mark of a kind; of several, the last one counts.</summary>
    public LocationComp? FindMark(LocationCompType kind) => GetLocationConfig().LastOrDefault(mark => mark.type == kind);

    /// <summary>The boss that the area sends; of several, the last.</summary>
    public SpriteRow? FindBoss() => FindBosses().LastOrDefault();

    /// <summary>The bosses that the area sends, in the order in which they come.</summary>
    public IEnumerable<SpriteRow> FindBosses() => GetConfig<SpawnRule>().SelectMany(rule => rule.monsterIds)
        .Select(Rows<SpriteRow>.Find).OfType<SpriteRow>().Where(row => row is { IsBoss: true, ResourcesName.Length: > 0 });

    public Building? GetBuilding(int buildingTableId) => _buildings.GetValueOrDefault(buildingTableId);

    public IEnumerable<int> GetAllBuildingIds() => _buildings.Keys;

    /// <summary>Shows or hides the houses; showing them also rebuilds them.</summary>
    public void SetActive(bool active)
    {
        foreach (var building in _buildings.Values)
        {
            building.go.Active = active;
            if (active)
            {
                building.Reset();
            }
        }
    }

    internal void AddBuilding(Building building) => _buildings.Add(building.tableId, building);
}
