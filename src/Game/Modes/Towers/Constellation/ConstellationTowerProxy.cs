using static Game.Config.GameConstants;

namespace Game.Modes.Towers;

/// <summary>One tower for each constellation, open on its days to its own heroes, whose stars multiply their damage.</summary>
public sealed class ConstellationTowerProxy : ArchiveStore<ConstellationTowerProxy, RTSConstellationTowerData>
{
    public const int MaxRoleCount = 4;

    private OperationData _damageFactor = OperationData.One;

    public static int MaxCoinNumber => TableDatas.GetRow(CurrencyHelper.TableName, CURRENTY_TYPE_CONSTELLATION_TOWER).Int("Initial");

    /// <summary>The tower of the battle under way; 0 outside one.</summary>
    public int seletedType { get; private set; }

    public string CoinText => $"{GetCoinNumber()}/{MaxCoinNumber}";

    private static int Today => TimeProxy.GetInstance().GetDaysFromFirstPlay();

    [LevelStrip(GameConstants.LEVEL_TYPE_CONSTELLATION_TOWER)]
    public static LevelStrip DescribeLevel(LevelTableData level)
    {
        var type = ConstellationTowerLevelTableDatas.GetType(level.levelID);
        return type > 0
            ? new(level.Name, LevelStrip.BarKind.Time, TitleOf(type, level.levelID))
            : new(null);
    }

    public static string TitleOf(int type, int levelId) =>
        $"{Rows<CollectionGroupTableData>.Get(type).Name}   Lv.{ConstellationTowerLevelTableDatas.GetIndex(type, levelId) + 1}";

    /// <summary>What share of damage a hero adds to the whole lineup.</summary>
    public static float GetStarDamage(int roleID) =>
        TableDatas.TryGetRow("lead", roleID, out var row) && row.Floats("StarDmg") is [_, ..] byStars
            ? byStars[Math.Clamp(RoleProxy.GetInstance().GetRolePormotionLevel(roleID), 0, byStars.Length - 1)]
            : 0;

    /// <summary>The first look of a day sets the coins to the maximum.</summary>
    public int GetCoinNumber()
    {
        var player = Player.GetInstance();
        if (!player.GetPlayerFlag_Daily(Player.PLAYER_DAILY_LORD_CONSTELLATIONTOWER))
        {
            player.SetPlayerFlag_Daily(Player.PLAYER_DAILY_LORD_CONSTELLATIONTOWER, true);
            SetCoinNumber();
        }

        return Data.ChallengeCoin;
    }

    public void SetCoinNumber()
    {
        Data.ChallengeCoin = MaxCoinNumber;
        MSG_LORD_REFRESH_CURRENCY.Post();
    }

    public void ChangeCoinNumber(int delta)
    {
        Data.ChallengeCoin = GetCoinNumber() + delta;
        MSG_LORD_REFRESH_CURRENCY.Post();
    }

    public bool ShowRed() => SystemManagement.IsSystemOpen(SystemIds.ConstellationTower) && Data.VisitDay != Today && GetCoinNumber() > 0;

    public void NoteVisit() => Data.VisitDay = Today;

    /// <summary>0 while none is won.</summary>
    public int GetMaxLevelId(int type) => Data.LevelIds.GetValueOrDefault(type)?.DefaultIfEmpty().Max() ?? 0;

    /// <summary>The level to fight next; -1 once all are won.</summary>
    public int GetCurrentLevelId(int type) => GetMaxLevelId(type) is > 0 and var won
        ? ConstellationTowerLevelTableDatas.GetConfig(type, won).NextLevelID
        : ConstellationTowerLevelTableDatas.TableDic[type][0].LevelID;

    public LevelState GetLevelState(ConstellationTowerLevelTable level) => level.LevelID.CompareTo(GetMaxLevelId(level.Type)) switch
    {
        < 0 => LevelState.Complete,
        0 => LevelState.Sweep,
        _ => level.LevelID == GetCurrentLevelId(level.Type) ? LevelState.Challenge : LevelState.Unlocked,
    };

    public List<int> GetRoleIds(int type) => [.. Data.DefaultRoles.GetValueOrDefault(type) ?? []];

    /// <summary>The factor that a tower's lineup earns with its stars.</summary>
    public OperationData GetIncreased(int type) => GetRoleIds(type).Aggregate(1f, (factor, roleID) => factor * (1 + GetStarDamage(roleID)));

    /// <summary>Asked at every hit of every level; 1 outside this tower.</summary>
    public OperationData GetCurrentIncreased() => _damageFactor;

    public void OpenRolesSelectView(int type, Action onSelected, bool startsFight = false)
    {
        var choice = new UIStarryBaseChooseRoleModel(eChooseRoleTAG.TowerRunning_Roles, MaxRoleCount, GetRoleIds(type), (_, roleIDs) =>
        {
            Data.DefaultRoles[type] = [.. roleIDs];
            onSelected();
        })
        {
            ShowBattlePositionQuality = MaxRoleCount,
            allRoleIDs = Rows<CollectionGroupTableData>.Get(type).RoleIDs,
            constellationTowerId = type,
            StartsFight = startsFight,
            ContentStr = "星座挑战关战斗规则说明key01",
        };
        UIManager.GetInstance().Open<UIStarryBaseChooseRoleView>(choice);
    }

    public void StartBattle(int type)
    {
        if (!Data.FirstLogin && GetRoleIds(type).Count > 0)
        {
            Battle(type);
            return;
        }

        Data.FirstLogin = false;
        OpenRolesSelectView(type, () => Battle(type), startsFight: true);
    }

    public void Battle(int type)
    {
        if (GetCurrentLevelId(type) is > 0 and var levelId)
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(levelId, GetRoleIds(type));
        }
    }

    /// <summary>The following level after a win, and the same one after a loss.</summary>
    public void NextBattle() => Battle(seletedType);

    public void OnLevelBegin(int levelId)
    {
        seletedType = ConstellationTowerLevelTableDatas.GetType(levelId);
        _damageFactor = GetIncreased(seletedType);
    }

    public void EndBattle() => (seletedType, _damageFactor) = (0, OperationData.One);

    /// <summary>Records a level of the tower under way as won.</summary>
    public void ChangeCurrentLevelId(int levelId) =>
        Data.LevelIds[seletedType] = [.. Data.LevelIds.GetValueOrDefault(seletedType) ?? [], levelId];

    /// <summary>What the first win of a level pays in the tower under way; -1 outside a battle.</summary>
    public int GetDropId(int levelId) => seletedType > 0 ? ConstellationTowerLevelTableDatas.GetConfig(seletedType, levelId).Reward1 : -1;

    public bool CanSweep(ConstellationTowerLevelTable level) =>
        GetLevelState(level) == LevelState.Sweep && ConstellationTowerLevelTableDatas.IsOpen(level.Type) && GetCoinNumber() > 0;

    /// <summary>Null when the level cannot be swept now.</summary>
    public DropResult? Sweep(ConstellationTowerLevelTable level)
    {
        if (!CanSweep(level))
        {
            return null;
        }

        ChangeCoinNumber(-1);
        BIEventHelper.SendEvent("Cchallenge_sweep", ("ChallengeLevel", $"{level.LevelID}"), ("RemainNum", $"{GetCoinNumber()}"));
        return DropSystem.GetInstance().Drop(level.Reward2, CurrencyObtainPass.星座爬塔);
    }

    [GameStep(GamePhase.Start, 23, 1)]
    internal void Start()
    {
        DropSystem.GetInstance().Output.RegisterCurrency(CURRENTY_TYPE_CONSTELLATION_TOWER, grant => ChangeCoinNumber(grant.Item.Count32));
        BattleHooks.GetInstance().RoleDamageFactor = GetCurrentIncreased;
        MainTabRedpoints.GetInstance().Add(MainTab.BigMap, ShowRed);
    }
}
