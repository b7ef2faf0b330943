namespace Game.Battle;

/// <summary>One damage race of a team that takes turns. In a raid the boss brings stages of its own and hits harder with each.</summary>
public sealed class DamageRun(int levelType, int levelID, IMultiRoleBattle team) : IDisposable
{
    private readonly Scope _fight = new();

    public int LevelType { get; } = levelType;

    public IMultiRoleBattle Team { get; } = team;

    /// <summary>A raid's stages, and the skill with which its boss grows stronger, whose level goes by the system named.</summary>
    public (IEnumerable<RocketInstanceAwardTableData> Stages, int SkillID, SystemEnum System)? Boss { get; init; }

    public IFightBonus? Bonus { get; init; }

    /// <summary>From entering the fight until its result is in, or it is left.</summary>
    public bool IsFighting { get; private set; }

    /// <summary>The first of the raid's stages that brought the boss its present strength; null before the first blow.</summary>
    public RocketInstanceAwardTableData? Stage { get; private set; }

    private static RocketInstanceAwardCalculate Tracker => RocketInstanceAwardCalculate.GetInstance();

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    /// <summary>Goes to the level, over which the view lies for as long as it is played.</summary>
    public void Enter<TView>(UIModel? model = null)
        where TView : UIBaseView, new()
    {
        IsFighting = true;
        _fight.Defer(End);
        AssaultDungeonRenderSpriteLogicHelper.GetInstance().Field(_fight, Team);
        Bonus?.OpenAttr();
        if (Boss is { } boss)
        {
            Tracker.Raid = this;
            SkillLevels.GetInstance().Register(boss.System, _ => GetBossBuffSkillLevel());
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_EPISODE_UPDATE.Listen(_fight, (startedID, stage) =>
        {
            if (stage == 0 && startedID == levelID)
            {
                Tracker.Reset();
                Tracker.ResetTable(LevelType);
                UIManager.GetInstance().Open<TView>(model);
            }
            else if (stage == 0)
            {
                Abandon<TView>();
            }
        });
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(levelID);
    }

    /// <summary>Leaves without a result, which costs nothing and earns nothing.</summary>
    public void Exit<TView>()
        where TView : UIBaseView, new()
    {
        Abandon<TView>();
        MSG_LEVEL_TRY_EXIT.Post();
    }

    /// <summary>The level of the skill with which the boss grows stronger; 0 outside the fight.</summary>
    public int GetBossBuffSkillLevel() => IsFighting ? Stage?.skillLv ?? 0 : 0;

    public void UpdateEquipSkillLv(RocketInstanceAwardTableData stage)
    {
        if (stage.skillLv == Stage?.skillLv)
        {
            return;
        }

        Stage = stage;
        if (IsFighting && Boss is { } boss)
        {
            ResetBuff();
            Skills.EquipByTemporary(boss.SkillID);
        }
    }

    public void Dispose() => _fight.Dispose();

    private void Abandon<TView>()
        where TView : UIBaseView, new()
    {
        Dispose();
        Tracker.Finish();
        UIManager.GetInstance().Close<TView>();
    }

    private void End()
    {
        IsFighting = false;
        ResetBuff();
        Bonus?.CloseAttr();
    }

    private void ResetBuff()
    {
        if (Boss is { } boss)
        {
            Skills.UnequipByTemporary(boss.SkillID);
        }
    }
}
