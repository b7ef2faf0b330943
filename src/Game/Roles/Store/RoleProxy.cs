namespace Game.Roles;

/// <summary>
/// The store of the main game's heroes. The operations that other features need most are here, all of them on <see cref="Logic"/>.
/// </summary>
public sealed class RoleProxy : ArchiveStore<RoleProxy, RTSRoleData>
{
    private const string FragmentPointSeenKey = "CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT_RED";
    private const int PvpFactorConfig = 389;
    private const float GrowthBeyondList = 0.1f;
    private const int SecondsPerPass = 25 * TimeHelper.SecondsPerDay;
    private const int ActivityOpeningHour = 20;

    public RoleProxyLogic Logic => SystemsManager.GetInstance().roleSystem.ProxyLogic;

    public RTSRoleData RoleData => Data;

    public int CurrentRoleID
    {
        get => Logic.CurrentRoleID;
        set => Logic.CurrentRoleID = value;
    }

    /// <summary>Lit while universal fragments are held and the player has never opened their exchange on this device.</summary>
    public bool UniversalRoleFragmentRed
    {
        get => CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT) >= 1
            && Preferences.GetInt(FragmentPointSeenKey + User.UserID) == 0;
        set => Preferences.SetInt(FragmentPointSeenKey + User.UserID, value ? 0 : 1);
    }

    /// <summary>When a hero of the alchemy becomes available, in seconds; -1 for any other hero.</summary>
    public static long GetRoleUnlockTime(int roleID)
    {
        if (!TableDatas.TryGetRow("alchemy_lead", roleID, out var row))
        {
            return -1;
        }

        var firstDay = TimeHelper.GetDayStamp(TimeProxy.GetInstance().FirstPlayTimeStamp) * (long)TimeHelper.SecondsPerDay;
        return firstDay + (row.Long("ActivityID"), row.Long("PassID")) switch
        {
            (not -1 and var weeks, _) => weeks * TimeHelper.SecondsPerWeek + ActivityOpeningHour * TimeHelper.SecondsPerHour,
            (_, not -1 and var passes) => passes * SecondsPerPass,
            _ => 0,
        };
    }

    public bool IsOwnThisRole(int roleID) => Logic.IsOwnThisRole(roleID);

    /// <summary>Whether the hero is owned and has come to a star.</summary>
    public bool OwnsWithStar(int roleID, int star) => IsOwnThisRole(roleID) && GetRolePormotionLevel(roleID) >= star;

    public int GetAllOwnedRoleCount() => Logic.GetAllOwnedRoleCount();

    public List<int> GetAllOwnedRoleIDList() => Logic.GetAllOwnedRoleIDList();

    public int GetHighestTotleExpRoleID(IEnumerable<int> roleIDs) => Logic.GetHighestTotleExpRoleID(roleIDs);

    public RTSRoleRisingStarData GetRisingStarData(int roleID, int starNum) => Logic.GetRisingStarData(roleID, starNum);

    public int GetRolePormotionLevel(int roleID) => Logic.GetRolePormotionLevel(roleID);

    public int GetTotleExp(int roleID) => Logic.GetTotleExp(roleID);

    public int GetRolePiece(int roleID) => Logic.GetRolePiece(roleID);

    public void AddRolePiece(int roleID, int count) => Logic.AddRolePiece(roleID, count);

    public bool ConsumeRolePiece(int roleID, int count) => Logic.ConsumeRolePiece(roleID, count);

    public void AddRoleExp(int roleID, int exp) => Logic.AddRoleExp(roleID, exp);

    public void AddOneRole(int roleID, bool notify)
    {
        Logic.AddOneRole(roleID, notify);
        HeadProxy.GetInstance().AddHeadIconByObtainRole(roleID);
    }

    /// <summary>A hero's power in PvP with its parts, from the player's own fighting capacity unless another is given.</summary>
    public (OperationData Capacity, float Factor, float Growth, OperationData Power) GetPvpPowerExtra(
        int roleID, int roleStar, OperationData? capacity = null)
    {
        var basis = capacity ?? Player.GetInstance().PVPFightingCapacity;
        if (RoleTableDatas.GetInstance().GetRoleTableData(roleID) is not { roleGrowthList: var growths })
        {
            return (basis, 1, 1, basis);
        }

        var factor = BaseConfig.Float(PvpFactorConfig);
        var growth = roleStar >= 0 && roleStar < growths.Count ? growths[roleStar] : GrowthBeyondList;
        return (basis, factor, growth, basis * OperationData.Create(factor, 0) * OperationData.Create(growth, 0));
    }

    public OperationData GetPvpPower(int roleID, int roleStar, OperationData? capacity = null) =>
        GetPvpPowerExtra(roleID, roleStar, capacity).Power;

    /// <summary>The sum over the first <paramref name="count"/> heroes, or over all for 0.</summary>
    public OperationData GetAllPvpPower(IEnumerable<int> roleIds, int count = 0, OperationData? capacity = null) => roleIds
        .Take(count > 0 ? count : int.MaxValue)
        .Aggregate(OperationData.Zero, (sum, id) => sum + GetPvpPower(id, GetRolePormotionLevel(id), capacity));

    public override void OnFinished() => Logic.PassInStorageData(Data);

    protected override RTSRoleData CreateData()
    {
        var roleID = RoleTableDatas.GetInstance().DefaultRoleID;
        var data = new RTSRoleData(true) { CurrentRoleID = roleID };
        data.DataDic.Add(roleID, new RTSRoleItemData { RoleID = roleID, NewGet = true });
        return data;
    }
}
