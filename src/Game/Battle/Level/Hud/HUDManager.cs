/*
 * Turns battle messages into what hangs or floats over units. Init subscribes the handlers; a
 * health or skill message finds the element on its unit, or mounts one, and passes the new values
 * to it. Damage, miss and absorb messages become a HUDModelBase that goes through Float to Texts,
 * together with the open street and the boxes of the bars on show. The elements are not listed
 * here: Find looks up a child node by the element's type name, which Mount gives it.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Answers a fight's messages with health bars, floating texts and skill icons. Bars and icons end with their unit.</summary>
public sealed class HUDManager : SingletonObject<HUDManager>, IChangeUser
{
    private const float AboveUnit = 0.85f;
    private const float AboveReplayedUnit = 5.5f;

    // What the entry columns, the strip above the street and the skill bar leave free, in canvas pixels.
    private const float Columns = 124;
    private const float StripFoot = 364;
    private const float SkillBar = StreetLayout.DockLine - 1136;
    /// <summary>
    /// In points of health, not as a share: a unit closer than this to its maximum counts as
    /// unhurt.
    /// </summary>
    private const float FullWithin = 0.001f;

    /// <summary>
    /// Refilled by FindBars before each text, since bars move, appear and hide between two texts.
    /// </summary>
    private readonly List<Rect> _bars = [];
    private bool _isListening;

    public FloatingTexts Texts { get; } = new();

    [GameStep(GamePhase.Ceremony, 20)]
    public void Init()
    {
        // A second call must not subscribe again, or each hit would float two numbers.
        if (_isListening)
        {
            return;
        }

        _isListening = true;
        var run = SingletonManager.GameScope;
        MSG_SPRITE_CREATED.Listen(run, OnSpriteCreated);
        MSG_SPRITE_HP_CHANGED.Listen(run, OnHpChanged);
        MSG_HUD_ON_CAUSING_DAMAGE.Listen(run, OnCausingDamage);
        MSG_HUD_MISS.Listen(run, id => Float(Over(id, HUDType.FloatMissText)));
        MSG_HUD_ABSORB.Listen(run, id => Float(Over(id, HUDType.FloatAbsorbText)));
        MSG_HUD_MISS_POSITION.Listen(run, position => Float(At(position, HUDType.FloatMissText)));
        MSG_HUD_ON_CAUSING_DAMAGE_POSITION.Listen(run, (position, damage, critical) =>
            Float(At(position, HUDType.FloatDamageNumber) with { Damage = damage, IsCritical = critical }));
        MSG_HUD_ASSEMBLE_DEATH_SKILL.Listen(run, OnAssembleDeathSkill);
        MSG_LEVEL_STAGE_PREPARE.Listen(run, _ => Texts.GiveWay());
    }

    public void ChangeUser() => Texts.Clear();

    /// <summary>The element of that kind over a unit, if it has been given one.</summary>
    public static T? Find<T>(BaseSprite unit)
        where T : HUDBase => unit.go.Find(typeof(T).Name)?.Get<T>();

    /// <summary>The part of the view that no button covers.</summary>
    public static Rect OpenStreet
    {
        // World Y points up, so the skill bar comes off the lower corner and the strip off the
        // upper one; the columns take 124 canvas pixels from each side.
        get
        {
            var view = Battlefield.View;
            return Rect.FromCorners(
                view.Min + (new Vector2(Columns, SkillBar) / StreetLayout.PixelsPerUnit),
                view.Max - (new Vector2(Columns, StripFoot) / StreetLayout.PixelsPerUnit));
        }
    }

    // Targets that only count damage, such as training dummies and raid bosses, have no health worth showing.
    private static bool NeverHasBar(BaseSprite unit) => unit.TableId is (>= 9991 and <= 9997) or 180101
        || (unit is MonsterSprite { IsBoss: true }
            && Battlefield.Level?.LevelType is LEVEL_TYPE_ROKECT or LEVEL_TYPE_UnionBoss or LEVEL_TYPE_BlocWar);

    /// <summary>
    /// Decides three things: who gets a bar on creation, whose elements follow the picture, and
    /// whose bars are reported to the floating texts.
    /// </summary>
    private static bool IsGreat(BaseSprite unit) => unit is RoleSprite or MonsterSprite { IsBoss: true };

    /// <summary>
    /// Asked on creation alone; OnHpChanged still gives these units a bar once their health differs
    /// from the maximum.
    /// </summary>
    private static bool HasNoBarUntilHurt(int tableID) => tableID is >= 190101 and <= 190122;

    private static void OnSpriteCreated(int spriteID, int spriteType)
    {
        if (Battlefield.Sprites?.GetSprite(spriteID) is { } unit && !HasNoBarUntilHurt(unit.TableId) && IsGreat(unit))
        {
            ShowHealth(unit, 1);
        }
    }

    private static void OnHpChanged(int spriteID)
    {
        // Without a bar, a change that leaves the unit at full health is ignored; with one, it
        // goes through, so that healing back to full is shown.
        if (Battlefield.Sprites?.GetSprite(spriteID) is { } unit
            && (Find<HUDHealthPoint>(unit) != null || (unit.Hp - unit.HpMax).Abs().ToFloat() >= FullWithin))
        {
            ShowHealth(unit, (unit.Hp / unit.HpMax).ToClip());
        }
    }

    private static void ShowHealth(BaseSprite unit, float progress)
    {
        // The "or" belongs to the pattern, so NeverHasBar is checked for both sprite types.
        if (unit.SpriteType is SPRITE_TYPE_BIOLOGY_ROLE or SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL && !NeverHasBar(unit))
        {
            (Find<HUDHealthPoint>(unit) ?? Mount(unit, new HUDHealthPoint(unit))).SetContent(progress, unit.Hp);
        }
    }

    private static void OnAssembleDeathSkill(int spriteID, int roleID, int skillID)
    {
        // Later skills join the row that the hero already has; HUDSkill.Add drops repeats.
        if (Battlefield.Sprites?.GetSprite(spriteID) is { SpriteType: SPRITE_TYPE_BIOLOGY_ROLE } unit)
        {
            (Find<HUDSkill>(unit) ?? Mount(unit, new HUDSkill())).Add(roleID, skillID);
        }
    }

    private static T Mount<T>(BaseSprite unit, T element)
        where T : HUDBase
    {
        // The name must stay the one that Find asks for, or each health change would mount another
        // bar. The position is set before FollowPicture is added, because that takes the node's
        // local position as its resting place.
        var node = new Node(typeof(T).Name, unit.go) { Position = unit.dummyConfig.GetDummpPos(DummyConfig.Top) };
        if (IsGreat(unit))
        {
            node.Add(new FollowPicture(unit));
        }

        return node.Add(element);
    }

    /// <summary>
    /// For messages that bring a position in place of a sprite id, hence the larger lift of 5.5
    /// against 0.85.
    /// </summary>
    private static HUDModelBase At(Vector2 position, HUDType type) => new(type, position + new Vector2(0, AboveReplayedUnit));

    private static HUDModelBase Over(int spriteID, HUDType type)
    {
        // The top of a house is far from where it is struck.
        var place = Battlefield.Sprites?.GetSprite(spriteID) switch
        {
            null => Vector2.Zero,
            BuildingSprite house => house.GetCenterPosition(),
            var unit => unit.dummyConfig.GetDummpPos(DummyConfig.Top),
        };
        return new HUDModelBase(type, place + new Vector2(0, AboveUnit));
    }

    private void OnCausingDamage(int spriteID, int spriteType, OperationData damage, bool critical, bool blocked)
    {
        // Hits on civilians float no number; misses and absorbs do not pass through this check.
        if (spriteType != SPRITE_TYPE_BIOLOGY_CIVILIAN)
        {
            Float(Over(spriteID, HUDType.FloatDamageNumber) with { Damage = damage, IsCritical = critical, IsBlocked = blocked });
        }
    }

    private void Float(in HUDModelBase model)
    {
        // Miss and absorb texts carry no damage, so the test for an amount above zero applies to
        // damage numbers alone.
        if (!Battlefield.IsAsleep && (model.hudType != HUDType.FloatDamageNumber || model.Damage.GreaterThanZero))
        {
            FindBars();
            Texts.Show(model, OpenStreet, _bars);
        }
    }

    // Those of common defenders are too many and too small to be kept clear.
    private void FindBars()
    {
        // Cleared before the early return, so that without sprites the texts get an empty list and
        // not the last fight's boxes.
        _bars.Clear();
        if (Battlefield.Sprites is not { } units)
        {
            return;
        }

        foreach (var unit in units.GetAllSprites())
        {
            if (IsGreat(unit) && Find<HUDHealthPoint>(unit) is { IsShowing: true } bar)
            {
                _bars.Add(bar.Box);
            }
        }
    }
}
