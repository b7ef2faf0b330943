/*
 * Builds the street and houses of one level run from its field tree, and keeps them for lookup by
 * area or table id. The constructor does all the building: it reads the root's FieldData, then
 * makes one Area per stage and gives each house the shared root node. Release destroys that root
 * and ends the use of the scene.
 */
namespace Game.Battle;

/// <summary>The scene of one run of a level: its areas in order, their houses and the street behind them.</summary>
public sealed class Field
{
    private readonly OrderedDictionary<int, Area> _areas = [];
    private readonly Dictionary<int, Building> _allBuildings = [];
    private readonly Node _root;

    public Field(int levelId, FieldNode tree)
    {
        this.levelId = levelId;
        var data = tree.Records.OfType<FieldData>().FirstOrDefault()
            ?? throw new InvalidDataException($"The root of field \"{tree.Name}\" has no {nameof(FieldData)}.");
        FloorY = data.floorY;
        Land = Rows<LandLook>.Get(data.land);
        _root = new Node(tree.Name);
        StreetScenery.Build(_root, Land);
        foreach (var stage in data.stages)
        {
            // Of several configs with one id the last wins; with none, construction throws.
            var config = tree.GetAll<ConfigComponent>().LastOrDefault(candidate => candidate.id == stage.id)
                ?? throw new InvalidDataException($"Area {stage.id} of field \"{tree.Name}\" has no {nameof(ConfigComponent)}.");
            // The count before adding serves as the index, so the first stage gets 0.
            var area = new Area(stage, config, _areas.Count);
            _areas.Add(area.id, area);
            foreach (var house in stage.objects.SelectMany(path => tree.Find(path)?.GetAll<BuildingData>() ?? []))
            {
                AddBuilding(area, house);
            }
        }
    }

    public int levelId { get; }

    public int currAreaId { get; set; }

    public float FloorY { get; }

    public LandLook Land { get; }

    public int areaCount => _areas.Count;

    /// <summary>In the order of play.</summary>
    public IReadOnlyList<Area> Areas => _areas.Values;

    public Area GetArea(int areaId) => _areas[areaId];

    public IReadOnlyList<int> GetAreaIds() => _areas.Keys;

    public Building? GetBuilding(int tableId) => _allBuildings.GetValueOrDefault(tableId);

    public void Release() => _root.DestroyNow();

    private void AddBuilding(Area area, BuildingData house)
    {
        if (house.tableId < 1)
        {
            Log.Error($"A building in area {area.id} has no table id");
            return;
        }

        var building = new Building(house, _root, Land);
        // Add throws on a table id already used in any area, so ids must be unique across the
        // whole field.
        _allBuildings.Add(house.tableId, building);
        area.AddBuilding(building);
    }
}
