namespace Game.Modes.DestroyBuilding;

/// <summary>The daily skyline trial: any number of runs, of which the day's best opens chests and takes a rank.</summary>
public sealed class DestroyBuildingSystem : ArchiveStore<DestroyBuildingSystem, RTSDestroyBuilding>
{
    public const int MaxRoleCount = 9;

    private DamageRun? _run;
    private DestroyBuildingData? _begunOn;

    public List<int> UIRoleIDs => [.. GetCurData().members.Take(MaxRoleCount).Select(member => member.ID)];

    /// <summary>The player has fought today, and the server has been heard and lists them.</summary>
    public bool IsRanked => GetServerRankData() != null && GetCurData().curRank >= 0 && GetHighestDamage() > OperationData.Zero;

    public string RankText => IsRanked ? $"{GetCurData().curRank + 1}" : "----";

    public OperationData BestOfRunDay => (OperationData)RunRecord.highestDamage;

    /// <summary>The record of the day on which the run began, which may have ended since.</summary>
    private DestroyBuildingData RunRecord => _begunOn ?? GetCurData();

    private static RocketInstanceAwardCalculate Tracker => RocketInstanceAwardCalculate.GetInstance();

    /// <summary>Today's record; last week's gives way to it and leaves it only the team.</summary>
    public DestroyBuildingData GetCurData()
    {
        var record = Data.DestroyBuildingDatas.GetValueOrDefault(TimeHelper.GetWeekNum());
        return record == null || TimeProxy.GetInstance().IsDue(record.day) ? ResetData() : record;
    }

    public OperationData GetHighestDamage() => (OperationData)GetCurData().highestDamage;

    public ServerRankData? GetServerRankData() => RankSystem.GetInstance().GetCached(RankType.DestroyBuilding);

    public int GetHighestLevel() => Math.Max(1, Tracker.tableDatas.GetTableDataList().Count(stage => stage.hp <= GetHighestDamage()));

    /// <summary>Each chest has an equal share of the track, within which the fill goes by powers of ten.</summary>
    public float GetRewordSliderValue()
    {
        var (chests, best) = (SkyLineInfo.Today.Chests(), GetHighestDamage());
        var reached = chests.Count(chest => chest.Damage <= best);
        if (reached == chests.Count)
        {
            return 1;
        }

        var from = reached > 0 ? Exponent(chests[reached - 1].Damage) : 0;
        return (reached + ((Exponent(best) - from) / Math.Max(1, Exponent(chests[reached].Damage) - from))) / chests.Count;

        static float Exponent(OperationData amount) => MathF.Floor(Math.Max(0, amount.Log));
    }

    /// <summary>A player who has not chosen for this weekday fights with the team of the main levels.</summary>
    public void LoadFromRts()
    {
        if (UIRoleIDs.Count == 0)
        {
            SaveToRts([.. ChooseRoleProxy.GetInstance().GetRoleIds().DefaultIfEmpty(RoleProxy.GetInstance().CurrentRoleID)]);
        }
    }

    public bool IsClaimed(SkyLinePointInfo chest) => GetCurData().getRewords.Contains(chest.Id);

    public bool CanClaim(SkyLinePointInfo chest) =>
        chest.SkylineId == GetCurData().infoId && !IsClaimed(chest) && chest.Damage <= GetHighestDamage();

    /// <summary>Null for a chest that is locked or taken.</summary>
    public DropResult? GetReword(SkyLinePointInfo chest)
    {
        if (!CanClaim(chest))
        {
            return null;
        }

        AddReword(chest.Id);
        BIEventHelper.SentDBDailyBossRewardEvent(chest.level);
        MSG_DESTROY_BUILDING_REFRESH_UI.Post();
        return DropSystem.GetInstance().Drop(chest.RewardIDs, CurrencyObtainPass.活动_战斗);
    }

    public void MarkVisited() => Change(record => record.dayFirstRed = false);

    public void OpenRolesSelectView()
    {
        var choice = new UIStarryBaseChooseRoleModel(eChooseRoleTAG.DestoryBuilding_Roles, MaxRoleCount, UIRoleIDs, (_, chosen) =>
        {
            SaveToRts(chosen);
            MSG_DESTROY_BUILDING_REFRESH_UI.Post();
        });
        choice.ShowBattlePositionQuality = MaxRoleCount;
        UIManager.GetInstance().Open<UIStarryBaseChooseRoleView>(choice);
    }

    public void EnterBattle()
    {
        var skyline = SkyLineInfo.Today;
        _run?.Dispose();
        _begunOn = GetCurData();
        ResetRoles();
        _run = new DamageRun(GameConstants.LEVEL_TYPE_DESTROYBUILDING, skyline.levelID, new RelayTeam(UIRoleIDs, RoleDead));
        _run.Enter<UIActivityRunningView>(new UIActivityRunningModel(_run.LevelType, skyline.levelID));
    }

    /// <summary>
    /// Ends the run, and keeps its damage if it is the best of its day. If that day is over, nobody could open the chests that the run has
    /// reached, and they are handed over.
    /// </summary>
    public DropResult? RefreshHighestDamage()
    {
        _run?.Dispose();
        var (record, best) = (RunRecord, BestOfRunDay);
        _begunOn = null;
        if (Tracker.totleDamage <= best)
        {
            return null;
        }

        (record.lastHighestDamage, record.highestDamage) = (record.highestDamage, Tracker.totleDamage);
        Data.SetDirty();
        return record == GetCurData() ? null : HandOver(record, above: best);
    }

    /// <summary>
    /// The standings come with <see cref="MSG_DESTROY_BUILDING_REFRESH_UI"/>. So does a failure, as a run's result waits for it.
    /// </summary>
    public void RequestRankData() => RankSystem.GetInstance().RequestDataForce(RankType.DestroyBuilding, ranks =>
    {
        if (ranks == null)
        {
            UICommonTools.ShowNoAnswer();
        }
        else
        {
            RefreshRank(ranks.selfRank);
        }

        MSG_DESTROY_BUILDING_REFRESH_UI.Post();
    });

    public override void ChangeUser()
    {
        _run?.Dispose();
        _begunOn = null;
    }

    /// <summary>Every skyline has its record from the start, also one that a new table adds.</summary>
    [GameStep(GamePhase.StartUp, 32)]
    private void Init()
    {
        foreach (var skyline in Rows<SkyLineInfo>.All.Where(skyline => !Data.DestroyBuildingDatas.ContainsKey(skyline.Id)))
        {
            Data.DestroyBuildingDatas[skyline.Id] = new DestroyBuildingData { infoId = skyline.Id };
        }

        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ =>
        {
            GetCurData();
            RTSManager.GetInstance().SaveToServer();
        });
    }

    [GameStep(GamePhase.Start, 33)]
    private static void Register() =>
        MainTabRedpoints.GetInstance().Add(MainTab.BigMap, UICastleViewRedPointHelper.DestroyBuildingHasPoint);

    private DestroyBuildingData ResetData()
    {
        var weekday = TimeHelper.GetWeekNum();
        var members = Data.DestroyBuildingDatas.GetValueOrDefault(weekday)?.members ?? [];
        return Data.DestroyBuildingDatas[weekday] = new DestroyBuildingData { infoId = weekday, day = TimeHelper.Today, members = members };
    }

    private static DropResult HandOver(DestroyBuildingData record, OperationData above)
    {
        var reached = Rows<SkyLineInfo>.Get(record.infoId).Chests()
            .Where(chest => chest.Damage > above && chest.Damage <= (OperationData)record.highestDamage)
            .ToList();
        record.getRewords.AddRange(reached.Select(chest => chest.Id));
        return DropSystemHelper.MergeDropResult(
            [.. reached.Select(chest => DropSystem.GetInstance().Drop(chest.RewardIDs, CurrencyObtainPass.活动_战斗))]);
    }

    private void AddReword(int configNum) => Change(record => record.getRewords.Add(configNum));

    private void RefreshRank(int rank)
    {
        if (rank != GetCurData().curRank)
        {
            Change(record => (record.lastRank, record.curRank) = (record.curRank, rank));
        }
    }

    private void SaveToRts(List<int> roleIDs) =>
        Change(record => record.members = roleIDs.ConvertAll(roleID => new RTSMember { ID = roleID }));

    // Both reach the save with the next change: they matter only while the fight runs.
    private void RoleDead(int index) => RunRecord.members.ElementAtOrDefault(index)?.IsDead = true;

    private void ResetRoles() => GetCurData().members.ForEach(member => member.IsDead = false);

    private void Change(Action<DestroyBuildingData> change)
    {
        change(GetCurData());
        Data.SetDirty();
    }
}
