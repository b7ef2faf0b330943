/*
 * Hosts units in a fight without the rest of a level. The constructor loads the tables, starts the
 * managers and registers itself with GameServer as the current level, with its own SpriteManager;
 * a routine on the stage then updates sprites, AI and effects in each frame. Tests add units
 * through Add, AddRole or AddPartner, let time pass with Play and look at the units or at Errors.
 * Settable members such as IsBossArea and House let a test choose what the units learn about the
 * level.
 */
using System.Collections;

namespace Game.Tests;

/// <summary>A bare level for units: the real tables and a new player's attributes, but no waves, judge or screens.</summary>
public sealed class Arena : IBattleLevel, IDisposable
{
    public const int Rumbo = 100;
    public const int Soldier = 50001;
    public const int Tank = 50011;
    public const int Boss = 51001;
    public const int Civilian = 52001;
    public const float RoleX = -4.4f;

    private readonly AILogicManager _logic;

    public Arena()
    {
        PackedTables.Load();
        RTSManager.GetInstance().StartEmpty();
        SystemsManager.GetInstance().Init();
        PropertyManager.GetInstance().Init(GameConstants.GAME_STATE_LEVEL);
        var server = GameServer.GetInstance();
        Sprites = new SpriteManager();
        (server.SpriteHelper, server.BattleLevel, server.partners) = (Sprites, this, new PartnerSprite?[GameConstants.PARTNER_COUNT]);
        _logic = new AILogicManager();
        // The builder is shared, so numbering is set back for the ids not to depend on earlier
        // arenas.
        IdentityBuilder.GetInstance().SetStartID(GameConstants.GAME_ID_SPRITE, 0);
        ENUM_MSG_TYPE.MSG_SPRITE_DEAD.Listen(Stage.Root.Scope, Sprites.RemoveSprite);
        Stage.Root.StartRoutine(EveryFrame());

        // The archive's complaint that nobody is logged in is no error of the fight.
        Host.ClearLog();
    }

    /// <summary>
    /// Created by its initialiser, which runs before the constructor's body, so the host exists
    /// when the stage is first used there.
    /// </summary>
    public HeadlessHost Host { get; } = new();

    public SpriteManager Sprites { get; }

    public IEnumerable<string> Errors => Host.Logged.Where(line => line.Level >= LogLevel.Error).Select(line => line.Text);

    /// <summary>
    /// Holds the role added last; null until AddRole is called.
    /// </summary>
    public RoleSprite? Role { get; private set; }

    public int EpisodeID => 10101;

    public int LevelType { get; set; } = GameConstants.LEVEL_TYPE_MAIN;

    public int AreaIndex => 0;

    public float AreaMiddle => 0;

    public bool IsBossArea { get; set; }

    public int? TeamQueueIndex { get; set; }

    /// <summary>
    /// Fixed around the origin: x from -11.25 to 11.25 and y from -20 to 20, so a role at RoleX is
    /// in view.
    /// </summary>
    public Rect View => Rect.FromCenter(Vector2.Zero, new Vector2(22.5f, 40));

    public Color FigureTint => Color.White;

    public IBuilding? House { get; set; }

    /// <summary>
    /// Collects the callers of ExtendSkillCD; nothing is extended here, but a test can see who
    /// asked and how often.
    /// </summary>
    public List<SkillManager> ExtendedCoolDowns { get; } = [];

    /// <summary>
    /// The position is set before OnCreated, which receives it as the start. Without endX the unit
    /// ends where it starts, so it has nowhere to walk.
    /// </summary>
    public BaseSprite Add(int tableId, float x, float y = 0, float? endX = null)
    {
        var unit = Sprites.GenerateSprite(tableId)!;
        unit.go.Position = new Vector2(x, y);
        unit.OnCreated(unit.go.Position, new Vector2(endX ?? x, y));
        return unit;
    }

    /// <summary>The main role; unless it <paramref name="fights"/> it uses only the skills it is told to.</summary>
    public RoleSprite AddRole(float x = RoleX, int tableId = Rumbo, bool fights = true)
    {
        Role = (RoleSprite)Add(tableId, x);
        if (fights)
        {
            Role.OnBattleBegin();
        }

        return Role;
    }

    public PartnerSprite AddPartner(int slot, int tableId)
    {
        // Partners line up behind the role, two units apart: slot 0 stands at x = -9.4 and slot 1
        // at -7.4.
        var partner = (PartnerSprite)Add(tableId, RoleX - 5 + (slot * 2), -1.5f);
        partner.OnBattleBegin();
        // The array is made in the constructor with PARTNER_COUNT places, so a slot beyond it
        // throws.
        return GameServer.GetInstance().partners![slot] = partner;
    }

    public void Play(double seconds) => Host.Advance(seconds);

    public void ExtendSkillCD(SkillManager skills) => ExtendedCoolDowns.Add(skills);

    public IBuilding? GetBuilding(int tableId) => House;

    public Node? GetCameraDummy(string name) => null;

    public Vector2 GetCameraDummyPos(string name, bool mirror) => new(mirror ? -7 : 7, 7);

    public void Shake(float duration, float strength)
    {
    }

    public void Dispose() => Host.Dispose();

    private IEnumerator EveryFrame()
    {
        while (true)
        {
            // Waiting comes first, so the first pass updates nothing. After that the sprites are
            // updated before the AI, and the effects last.
            yield return null;
            Sprites.Update();
            _logic.Update();
            EffectManager.GetInstance().Update();
        }
    }
}
