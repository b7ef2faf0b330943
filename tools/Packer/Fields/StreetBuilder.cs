namespace Packer;

/// <summary>Lays out one level of a recipe, in canvas pixels: blocks of houses and defenders, the turn of the loop, the boss.</summary>
/// <param name="recipe">What the street holds.</param>
/// <param name="step">Which of the recipe's levels, from 1; later ones bring a few more defenders.</param>
public sealed class StreetBuilder(StreetRecipe recipe, int step)
{
    private const int FirstHouseRow = 54001;
    private const float BlockPitch = 900 / StreetLayout.PixelsPerUnit;
    private const float HeroX = 390;
    private const float FirstMarch = 480;
    private const float BossMarch = 160;
    private const float OffRight = 1170;
    private const float HouseLine = 930;
    private const int BossSeconds = 30;

    private static readonly float[] Lanes = [1040, 1126, 1082];
    private static readonly Vector2[] TownsfolkPlaces = [new(610, 966), new(700, 956), new(810, 972), new(910, 960)];
    private static readonly Vector2[] SkyPosts = [new(840, 510), new(690, 460)];

    // The first post lies on the far lane, where a vehicle hides nobody.
    private static readonly Vector2[] GuardPosts =
        [new(830, 1040), new(700, 1122), new(800, 1132), new(900, 1118), new(920, 1062), new(640, 1070)];

    private static readonly float[] FlightLines = [470, 540];
    private static readonly float[][] HousePlaces = [[], [790], [700, 1000]];

    private readonly List<FieldNode> _areas = [];
    private readonly List<FieldStageData> _stages = [];
    private int _houses;

    public FieldNode Build()
    {
        for (var block = 0; block < recipe.Blocks; block++)
        {
            AddBlock(block);
        }

        if (recipe.BossesOf(step) is { Length: > 0 } bosses)
        {
            AddArea(AreaTypeEnum.Teleport, 0, []);
            var rule = Rule([.. bosses, .. recipe.Escort], 1, SpawnRule.SpawnType.Sequence);
            AddArea(AreaTypeEnum.Boss, BossSeconds, [rule, .. Nests(Lanes[^1..]), .. Onlookers(step)]);
        }

        return new FieldNode(recipe.Name, records: [new FieldData { land = recipe.Land, stages = _stages }], children: _areas);
    }

    private void AddBlock(int block)
    {
        // A level builds up: its first block has one wave, and each further block may bring one more of the plainest defender.
        int[] squad = [.. recipe.Squad, .. Enumerable.Repeat(recipe.Squad[0], (block + step - 1) / 3)];
        var waves = block == 0 && recipe.Blocks > 1 ? 1 : recipe.Waves;
        AddArea(AreaTypeEnum.Common, recipe.BlockSeconds,
        [
            Rule(squad, waves, SpawnRule.SpawnType.Random),
            .. Nests(Lanes),
            .. Post("guard", recipe.GuardsOf(block + step), GuardPosts),
            .. Onlookers(block + step),
            new FieldNode("houses", children: [.. HousePlaces[recipe.HousesPerBlock].Select(House)]),
        ]);
    }

    private IEnumerable<FieldNode> Onlookers(int turn)
    {
        var folk = recipe.Townsfolk;
        int[] crowd = folk.Length == 0 ? [] : [.. TownsfolkPlaces.Select((_, i) => folk[(turn + i) % folk.Length])];
        return Post("sky", recipe.SkyOf(turn), SkyPosts).Concat(Post("townsfolk", crowd, TownsfolkPlaces));
    }

    private static IEnumerable<FieldNode> Post(string name, int[] units, Vector2[] posts) => units.Length <= posts.Length
        ? units.Select((id, i) => Place($"{name}{i + 1}", posts[i].X, posts[i].Y, new CustomSpawn { id = id }))
        : throw new FormatException($"A block has only {posts.Length} {name} posts.");

    private void AddArea(AreaTypeEnum type, int seconds, List<FieldNode> parts)
    {
        var id = _areas.Count + 1;
        var middle = _areas.Count * BlockPitch;
        var start = new LocationComp { type = LocationCompType.主角在每一关的起始点, standStill = recipe.HoldsGround };
        parts.Add(Place("start", HeroX, StreetLayout.FloorLine, start));
        if (id == 1 || type == AreaTypeEnum.Boss)
        {
            // The team is never out of the picture: into a level the camera marches along with it, and a boss is only a few steps away.
            var birth = HeroX - (id == 1 ? FirstMarch : BossMarch);
            var mark = new LocationComp { type = LocationCompType.主角的出生点, standStill = recipe.HoldsGround };
            parts.Add(Place("birth", birth, StreetLayout.FloorLine, mark));
        }

        if (id == 1)
        {
            var camera = (StreetLayout.CanvasWidth / 2) - FirstMarch;
            parts.Add(Place("camera", camera, StreetLayout.FloorLine, new LocationComp { type = LocationCompType.当前大关起始摄影机的位置 }));
        }

        var config = new ConfigComponent { id = id };
        _areas.Add(new FieldNode($"area{id}", middle, 0, [config], parts));
        var settings = config.CreateCommonConfig();
        (settings.type, settings.isTimeLimit, settings.limitTime) = (type, seconds > 0, seconds);
        _stages.Add(new FieldStageData(id, middle - StreetLayout.HalfWidth, middle + StreetLayout.HalfWidth, [$"area{id}"]));
    }

    private FieldNode House(float x, int index)
    {
        var figure = "house-" + recipe.Houses[(_houses + step - 1) % recipe.Houses.Length];
        var house = new BuildingData { tableId = FirstHouseRow + _houses++, house = figure };

        // The second house stands a little further back, so that the first is drawn over it.
        return Place($"house{index + 1}", x, HouseLine - (4 * index), house);
    }

    private FieldNode Rule(int[] units, int waves, SpawnRule.SpawnType order) => new("rule", records:
    [
        new SpawnRule
        {
            monsterIds = units,
            spawnCount = units.Length,
            spawnType = order,
            waveCount = waves,
            waveDuration = waves > 1 ? 1200 : 0,
            spawnTimeMinMillisecondTime = recipe.Pace / 2,
            spawnTimeMaxMillisecondTime = recipe.Pace * 3 / 2,
        },
    ]);

    private static IEnumerable<FieldNode> Nests(float[] lanes) =>
        lanes.Select((y, i) => Nest($"monster_sp{i + 1}", y, new MonsterSpawn()))
            .Concat(FlightLines.Select((y, i) => Nest($"plane_sp{i + 1}", y, new PlaneSpawn())));

    private static FieldNode Nest(string name, float y, SpawnPointComp point) =>
        new(name, records: [point], children: [Place("begin", OffRight, y), Place("end", 740, y)]);

    private static FieldNode Place(string name, float x, float y, params FieldRecord[] records)
    {
        var place = StreetLayout.FromCanvas(x, y);
        return new FieldNode(name, MathF.Round(place.X, 2), MathF.Round(place.Y, 2), records);
    }
}
