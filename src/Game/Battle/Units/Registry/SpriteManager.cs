/*
 * Registers each unit in a list in order of creation, in a map by id, and in groups of ids by
 * type, where enemies also count for their camp. GenerateSprite builds, initialises and registers
 * a unit before announcing it; RemoveSprite takes it out of all three and then releases it. Update
 * and FixedUpdate walk the live list newest first, so a unit added during a step waits for the
 * next one. Reset empties the level but leaves the manager usable, while Release also drops the
 * groups and the damage listener.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Owns and steps the units of one level.</summary>
public sealed class SpriteManager : ISpriteHelper
{
    private readonly List<BaseSprite> _sprites = [];
    private readonly Dictionary<int, BaseSprite> _sprMap = [];
    /// <summary>
    /// The set of groups is fixed here: Add creates none, and it indexes the enemy camp's directly,
    /// so SET_SPRITE_TYPE has to contain that too.
    /// </summary>
    private readonly Dictionary<int, List<int>> _sprGroups = SET_SPRITE_TYPE.ToDictionary(type => type, _ => new List<int>());
    private readonly Scope _scope = new();

    // One listener for all: one for each unit would make every hit cost more the larger the crowd is.
    public SpriteManager() => MSG_HUD_ON_CAUSING_DAMAGE.Listen(_scope, (id, _, _, _, _) => GetSprite(id)?.OnBeAttack());

    public BaseSprite? GenerateSprite(string tableID) => GenerateSprite(int.TryParse(tableID, out var id) ? id : -1);

    public BaseSprite? GenerateSprite(int tableID)
    {
        // The id is spent even if no unit comes of it, so ids can have gaps.
        var id = IdentityBuilder.GetInstance().AllocID(GAME_ID_SPRITE);
        var row = Rows<SpriteRow>.Find(tableID);
        if (Create(id, row) is not { } sprite)
        {
            Log.Error($"SpriteManager GenerateSprite sprType[{row?.Type ?? 0}] tableID[{tableID}]");
            return null;
        }

        // During Init the unit can't yet be found by its id; listeners of the message below can
        // find it.
        sprite.Init();
        Add(sprite);
        MSG_SPRITE_CREATED.Post(id, sprite.SpriteType);
        return sprite;
    }

    public void RemoveSprite(int sprID)
    {
        // Leaving the map first turns a repeated or nested call for the same id into a no-op.
        if (!_sprMap.Remove(sprID, out var sprite))
        {
            return;
        }

        _sprGroups.GetValueOrDefault(sprite.SpriteType)?.Remove(sprID);
        _sprGroups.GetValueOrDefault(SPRITE_TYPE_CAMP_ENEMY)?.Remove(sprID);
        _sprites.Remove(sprite);
        sprite.Release();
    }

    public bool HasSprite(int sprID) => _sprMap.ContainsKey(sprID);

    public BaseSprite? GetSprite(int sprID) => _sprMap.GetValueOrDefault(sprID);

    public BaseSprite? GetSprite(Node go) => go.Get<MBSpriteTag>() is { } tag ? GetSprite(tag.id) : null;

    public T? GetSprite<T>(int sprID)
        where T : BaseSprite => GetSprite(sprID) as T;

    public RoleSprite? GetRole() =>
        _sprGroups.GetValueOrDefault(SPRITE_TYPE_BIOLOGY_ROLE) is [var first, ..] ? GetSprite<RoleSprite>(first) : null;

    public NewestFirst<BaseSprite> GetAllSprites() => new(_sprites);

    public IEnumerable<MonsterSprite> GetMonsters() => GetAllSprites().OfType<MonsterSprite>();

    public int GetCount(int sprType) => _sprGroups.GetValueOrDefault(sprType)?.Count ?? 0;

    public NewestFirst<int> GetSpriteIDs(int sprType) => new(_sprGroups.GetValueOrDefault(sprType) ?? []);

    public void Update()
    {
        Overlap.Invalidate();
        // With units [A, B, C], C's step removing A leaves [B, C]; the walk's index goes from 2 to
        // min(2, 2) - 1 = 1, which is C again.
        BaseSprite? previous = null;
        foreach (var sprite in GetAllSprites())
        {
            // When a unit's step removes an older unit, the walk meets the same unit again.
            if (sprite != previous)
            {
                sprite.Update();
            }

            previous = sprite;
        }
    }

    public void FixedUpdate()
    {
        foreach (var sprite in GetAllSprites())
        {
            sprite.FixedUpdate();
        }
    }

    /// <summary>Releases every unit. They stay registered meanwhile, and the listeners of their removal may add or remove others.</summary>
    public void Reset()
    {
        // Each release may change the list, so the search starts afresh; it ends because a
        // released unit reports IsReleased.
        while (_sprites.Find(sprite => !sprite.IsReleased) is { } sprite)
        {
            sprite.Release();
        }

        _sprites.Clear();
        _sprMap.Clear();
        // The groups are emptied, not dropped, as Add needs their keys.
        foreach (var group in _sprGroups.Values)
        {
            group.Clear();
        }
    }

    public void Release()
    {
        Reset();
        _sprGroups.Clear();
        _scope.Dispose();
    }

    private static BaseSprite? Create(int id, SpriteRow? row) => row?.Type switch
    {
        SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL or SPRITE_TYPE_BIOLOGY_PLANE or SPRITE_TYPE_BIOLOGY_CIVILIAN => new MonsterSprite(id, row),
        SPRITE_TYPE_BIOLOGY_ROLE => new RoleSprite(id, row),
        SPRITE_TYPE_BIOLOGY_PARTNER => new PartnerSprite(id, row),
        SPRITE_TYPE_BIOLOGY_ROLE_COPY => new CopyRoleSprite(id, row),
        SPRITE_TYPE_BIOLOGY_LANDLORD => new LandlordSprite(id, row),
        SPRITE_TYPE_BUILDING_NORMAL when Battlefield.Level?.GetBuilding(row.ID) is { } building =>
            new NormalBuildingSprite(id, row, building),
        _ => null,
    };

    private void Add(BaseSprite sprite)
    {
        if (!_sprMap.TryAdd(sprite.SpriteID, sprite))
        {
            return;
        }

        _sprites.Add(sprite);
        // Without a group the unit is still stepped and found by id, but GetCount and GetSpriteIDs
        // miss it.
        if (!_sprGroups.TryGetValue(sprite.SpriteType, out var group))
        {
            Log.Error($"SpriteManager AddSpriteToMap sprID[{sprite.SpriteID}] sprType[{sprite.SpriteType}]");
            return;
        }

        group.Add(sprite.SpriteID);
        if (SET_CAMP_ENEMY_GROUP.Contains(sprite.SpriteType))
        {
            _sprGroups[SPRITE_TYPE_CAMP_ENEMY].Add(sprite.SpriteID);
        }
    }
}
