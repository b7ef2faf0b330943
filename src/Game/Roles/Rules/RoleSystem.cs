/*
 * Decides who leads, how heroes are gained and what they add to the attributes. Ownership, pieces,
 * experience and stars live in ProxyLogic, the fixed numbers in tableDatas, and this class
 * combines the two. Changes of hero, level or star lead to OnRoleChanged, which throws away the
 * old contributions and adds them all anew. Saved data has to be passed in before Init, because
 * Init checks the leader and makes the first calculation from it. The red point methods only ask
 * what could be done and spend nothing.
 */
namespace Game.Roles;

/// <summary>
/// The rules of the heroes, and the provider of what they give: every owned hero adds the cells it has unlocked,
/// and the current hero adds the bonuses of its stars.
/// </summary>
public sealed partial class RoleSystem : BaseSystem
{
    public const int AdID = 106;
    public const string SystemOpenID_RoleInfo = SystemIds.RoleSwitch;
    public const int ConsumeExpCrystal = 1;

    /// <summary>Stands for every hero.</summary>
    public const int AnyRole = -1;

    /// <summary>
    /// Read by GetIncreaseExpOfPerCrystal, where it lets the player's experience bonus raise the
    /// yield of a crystal.
    /// </summary>
    private readonly bool _increaseExpWithPropertyBuff;

    public RoleSystem(
        bool isMainLevel, bool increaseExpWithPropertyBuff, int gold, int expCrystal, int breakCrystal, SkillmentSystem skillmentSystem)
        : base(SystemType_AttributeRelated.RoleSystem)
    {
        _increaseExpWithPropertyBuff = increaseExpWithPropertyBuff;
        this.skillmentSystem = skillmentSystem;
        CurrencyType_Gold = gold;
        CurrencyType_Intensify = expCrystal;
        CurrencyType_Promote = breakCrystal;
        ProxyLogic = new RoleProxyLogic(this, isMainLevel);
        // The message names only a hero and not a system, so the handler passes over heroes that
        // this system does not own.
        MSG_ROLE_PROMOTE_DONE.Listen(SingletonManager.GameScope, OnRolePromoteDone);
    }

    public RoleTableDatas tableDatas => RoleTableDatas.GetInstance();

    public RoleProxyLogic ProxyLogic { get; }

    public SkillmentSystem skillmentSystem { get; }

    public bool isMainLevel => ProxyLogic.IsMainLevel;

    public int CurrencyType_Gold { get; }

    public int CurrencyType_Intensify { get; }

    public int CurrencyType_Promote { get; }

    /// <summary>The owned heroes that the catalogue knows, by ascending id.</summary>
    public IEnumerable<RoleTableData> OwnedRoles => tableDatas.roleTableDatas.Values.Where(role => ProxyLogic.IsOwnThisRole(role.roleID));

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public void PassInStorageData(RTSRoleData storageData) => ProxyLogic.PassInStorageData(storageData);

    public override void Init()
    {
        if (isMainLevel)
        {
            // The leader is settled before InitParameters runs, because the bonuses of the stars
            // depend on who leads.
            ProxyLogic.CheckStorageData();
            CheckCurrentRole();
        }

        InitParameters();
    }

    public override void InitParameters() => OnRoleChanged();

    /// <summary>Whether the hero climbs the main ladders; inside the themed activity only its special hero does.</summary>
    public bool IsMainLevelRole(int roleID) => isMainLevel || roleID == Battlefield.Theme.SpecialRoleID;

    /// <summary>
    /// Levels, caps and promotion prices are all read through this choice of ladder, so they stay
    /// in step with each other.
    /// </summary>
    public RoleLadder LadderOf(int roleID) => tableDatas.Ladder(IsMainLevelRole(roleID));

    public (int Owned, int Total) GetObtainRoleProgress() => (OwnedRoles.Count(), tableDatas.roleTableDatas.Count);

    public void EquipRole(int roleID)
    {
        // Choosing the current hero again would only repeat the whole calculation, and a hero not
        // owned may not lead.
        if (!ProxyLogic.IsOwnThisRole(roleID) || roleID == ProxyLogic.CurrentRoleID)
        {
            return;
        }

        // The id has to change before OnRoleChanged, since ContributeRole gives the star bonuses
        // to the hero that is current at that moment.
        ProxyLogic.CurrentRoleID = roleID;
        SystemsManager.GetInstance().toySystem.ToySkillChanged();
        OnRoleChanged();
    }

    public void BuyRole(RoleTableData role)
    {
        // The hero is added only when the diamonds were really taken.
        if (CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_DIAMOND, role.roleUnlockValue, CurrencyObtainPass.角色))
        {
            ProxyLogic.AddOneRole(role.roleID, notify: true);
        }
    }

    /// <summary>
    /// For a hero missing from the catalogue the needed count is null, the comparison is false, and
    /// no merge is offered.
    /// </summary>
    public bool CanMerge(int roleID) => !ProxyLogic.IsOwnThisRole(roleID)
        && ProxyLogic.GetRolePiece(roleID) >= tableDatas.GetRoleTableData(roleID)?.mergeRoleNeedPieceCount;

    /// <summary>Makes a hero not yet owned from its pieces.</summary>
    public bool MergeRole(int roleID)
    {
        if (!CanMerge(roleID))
        {
            return false;
        }

        // CanMerge is true only for a hero in the catalogue, so this lookup finds its row.
        ProxyLogic.ConsumeRolePiece(roleID, tableDatas.roleTableDatas[roleID].mergeRoleNeedPieceCount);
        ProxyLogic.AddOneRole(roleID, notify: true);
        return true;
    }

    public void OnObtainRole(int roleID)
    {
        BIEventHelper.SendRoleHoldSituation();
        // The new hero's cells count before the message asks for the view that presents it.
        OnRoleChanged();
        MSG_ROLE_OPEN_OBTAIN_VIEW.Post(roleID);
    }

    /// <summary>
    /// Rebuilds everything instead of adding a difference, so calling it twice gives the same
    /// result as once. ReportAll comes last, when the contributions are complete.
    /// </summary>
    public void OnRoleChanged()
    {
        RefreshSkillLevels();
        // Without this the cells of the previous calculation would be counted a second time.
        ClearContributions();
        foreach (var role in OwnedRoles)
        {
            ContributeRole(role, GetRole_Level_Exp(role.roleID).Level, ProxyLogic.GetRolePormotionLevel(role.roleID));
        }

        ReportAll();
    }

    /// <summary>The promotion cells of all owned heroes that raise this attribute, as one bonus.</summary>
    public float GetAllRolePromotionAttributeValueSum(int attributeID) => OwnedRoles
        .Where(role => role.PromotionCell.mark.affectedAttributeID == attributeID)
        .GroupBy(
            role => role.PromotionCell.mark.parameterType,
            role => role.PromotionCell.ValueAt(ProxyLogic.GetRolePormotionLevel(role.roleID)))
        .Aggregate(1f, (product, slot) => product * (1 + slot.Sum())) - 1;

    /// <summary>
    /// The universal fragment mark counts beside the heroes, but a locked system shows neither.
    /// </summary>
    public bool GetRedpointValue() => SystemManagement.IsSystemOpen(SystemOpenID_RoleInfo)
        && (GetRedpointValue_pure(AnyRole) || RoleProxy.GetInstance().UniversalRoleFragmentRed);

    /// <summary>Whether the hero, or any, can be levelled, promoted or made from pieces.</summary>
    public bool GetRedpointValue_pure(int roleID)
    {
        var hasCrystal = Wallet.GetNumber(CurrencyType_Intensify) >= ConsumeExpCrystal;
        int? firstReady = null;
        foreach (var id in ProxyLogic.RoleData.DataDic.Keys())
        {
            // With AnyRole each hero is looked at, otherwise only the one asked for. Saved heroes
            // without a catalogue row are skipped, as they have no numbers to go by.
            if ((roleID != AnyRole && id != roleID) || !tableDatas.roleTableDatas.ContainsKey(id))
            {
                continue;
            }

            // One crystal and one hero below its cap are enough, so the search can end here.
            if (hasCrystal && !IsAtLevelCap(id))
            {
                return true;
            }

            firstReady ??= IsReadyForPromotion(id) ? id : null;
        }

        return (firstReady is { } ready && CanPromote(ready)) || (roleID == AnyRole ? CanMergeAny() : CanMerge(roleID));
    }

    /// <summary>Whether a free gift for one of the hero's stars waits.</summary>
    public bool GetRedpointNode_RisingStar(int roleID) => ProxyLogic.IsOwnThisRole(roleID)
        && tableDatas.GetRoleTableData(roleID) is { } role
        && role.risingStarTableDatas.Exists(
            (Roles: this, Stars: ProxyLogic.GetRolePormotionLevel(roleID)),
            static (gift, it) => gift.starNum <= it.Stars && !it.Roles.StateOf(gift).CollectedFreeAward);

    private RTSRoleRisingStarData StateOf(RisingStarTableData gift) => ProxyLogic.GetRisingStarData(gift.roleID, gift.starNum);

    private bool CanMergeAny()
    {
        // A plain loop that stops at the first hero whose pieces suffice.
        foreach (var id in tableDatas.RoleIDs)
        {
            if (CanMerge(id))
            {
                return true;
            }
        }

        return false;
    }

    // Heroes that the catalogue no longer knows stay in the save, but cannot lead.
    private void CheckCurrentRole()
    {
        foreach (var unknown in ProxyLogic.GetAllOwnedRoleIDList().Except(tableDatas.roleTableDatas.Keys))
        {
            Log.Warning($"The saved hero {unknown} is not in table {RoleTableDatas.TableName} and is left out.");
        }

        // OwnedRoles needs both ownership and a catalogue row, so a leader that lacks either gives
        // way to the default. Screens look the leader up in the table directly and would throw on
        // an unknown id.
        if (!OwnedRoles.Any(role => role.roleID == ProxyLogic.CurrentRoleID))
        {
            ProxyLogic.CurrentRoleID = tableDatas.DefaultRoleID;
        }
    }

    private void ContributeRole(RoleTableData role, int level, int stars)
    {
        // Cells count for each owned hero, whether it leads or not, with a value that follows its
        // stars.
        foreach (var cell in role.cellTableDatas.Where(cell => cell.IsUnlocked(level, stars)))
        {
            Contribute(cell.mark, cell.ValueAt(stars));
        }

        // Hidden cells open by level alone and keep a fixed value. An unlock level below 1 means
        // that the cell stays shut: with 0 it gives nothing even at level 50.
        foreach (var cell in role.hideCellTableDatas.Where(cell => cell.unlockLevel >= 1 && level >= cell.unlockLevel))
        {
            Contribute(cell.mark, cell.value);
        }

        // Only the leader gets these; for the others the list is empty and the loop does nothing.
        foreach (var (mark, value) in role.roleID == ProxyLogic.CurrentRoleID ? role.rolePromotionAttributeTableData.BonusesAt(stars) : [])
        {
            Contribute(mark, value);
        }
    }
}
