/*
 * Turns crystals and experience into levels, and gold, break crystals and pieces into stars. A
 * level is not stored but worked out from the hero's total experience and stars on its ladder.
 * FeedCrystal passes experience to ProxyLogic, while OnRoleIncreasedExp compares the totals before
 * and after, pays the rewards and shows the notices. Promote adds the star at once, but its
 * bonuses wait for OnRolePromoteDone. Both ways end in ApplyGrowth, which rebuilds the attributes
 * and equips newly unlocked passives.
 */
namespace Game.Roles;

// Levels and promotions.
public sealed partial class RoleSystem
{
    private const int ExpPerCrystalConfig = 24;
    private const int TutorialLevel = 20;
    private const int DebugExp = 98999901;

    public int GetIncreaseExpOfPerCrystal
    {
        get
        {
            var exp = BaseConfig.Int(ExpPerCrystalConfig);
            var gain = Player.GetInstance().NonCombatProperty?.FindProperty(GameConstants.NON_COMBAT_ATTRIBUTE_EXP_GAIN);
            // The buff counts only if this system was built with it and the player has the
            // property; otherwise the configured amount stands. The cast drops any fraction.
            return _increaseExpWithPropertyBuff && gain is not null ? (int)(gain.value * OperationData.Create(exp, 0)) : exp;
        }
    }

    public int GetMaxLevel() => tableDatas.Ladder(isMainLevelRole: true).MaxLevel;

    public int GetMaxLevel(int roleID) => LadderOf(roleID).MaxLevel;

    public int GetMaxPromotionLevel(int roleID) => LadderOf(roleID).MaxPromotionLevel;

    /// <summary>The level and the experience inside it, for the stored total unless another is given; (0, 0) when not owned.</summary>
    public (int Level, int Exp) GetRole_Level_Exp(int roleID, int totleExp = -1) => ProxyLogic.GetRoleItemData(roleID) is { } role
        ? LadderOf(roleID).GetLevelAndRemainingExp(totleExp < 0 ? role.RoleExp : totleExp, role.PromotionLv)
        : (0, 0);

    public int AllRoleLevelSum() => OwnedRoles.Sum(role => GetRole_Level_Exp(role.roleID).Level);

    public int GetMaxLevelOfAllRole() => GetRole_Level_Exp(ProxyLogic.GetMaxExp().RoleID).Level;

    /// <summary>
    /// Without a row for this promotion the cap is null, and a comparison with null is false, so
    /// the hero then counts as below its cap.
    /// </summary>
    public bool IsReachMaxLevelOfThisPromotion(int roleID, int level, int promotionLv) =>
        level >= LadderOf(roleID).Promotion(promotionLv)?.maxLevel;

    public bool IsAtLevelCap(int roleID) =>
        IsReachMaxLevelOfThisPromotion(roleID, GetRole_Level_Exp(roleID).Level, ProxyLogic.GetRolePormotionLevel(roleID));

    /// <summary>Spends one experience crystal on a hero below its level cap.</summary>
    public bool FeedCrystal(int roleID)
    {
        // Ownership and cap are checked before the payment, so a refused hero costs no crystal.
        var canGrow = ProxyLogic.IsOwnThisRole(roleID) && !IsAtLevelCap(roleID);
        if (!canGrow || !Wallet.TrySpend(CurrencyType_Intensify, ConsumeExpCrystal, CurrencyObtainPass.角色))
        {
            return false;
        }

        ProxyLogic.AddRoleExp(roleID, GetIncreaseExpOfPerCrystal);
        return true;
    }

    /// <summary>The row that prices the hero's next star.</summary>
    public RolePromotionTableData? PromotionOf(int roleID) => LadderOf(roleID).Promotion(ProxyLogic.GetRolePormotionLevel(roleID));

    /// <summary>How many pieces the hero can use up to the last star beyond those that the player holds.</summary>
    public int PiecesOfUse(int roleID)
    {
        // A hero not yet owned also needs the pieces that make it. With 10 to merge, 50 to grow
        // and 15 held, the answer is 45; with 70 held it is 0 and not -10.
        var toMerge = ProxyLogic.IsOwnThisRole(roleID) ? 0 : tableDatas.GetRoleTableData(roleID)?.mergeRoleNeedPieceCount ?? 0;
        var toGrow = LadderOf(roleID).PiecesToTheTop(ProxyLogic.GetRolePormotionLevel(roleID));
        return Math.Max(0, toMerge + toGrow - ProxyLogic.GetRolePiece(roleID));
    }

    /// <summary>At the level cap and below the last star, whatever the player holds.</summary>
    public bool IsReadyForPromotion(int roleID) =>
        IsAtLevelCap(roleID) && ProxyLogic.GetRolePormotionLevel(roleID) < GetMaxPromotionLevel(roleID);

    /// <summary>
    /// The cap and star checks come first, then a price row must exist, and all three of gold,
    /// break crystals and pieces must suffice.
    /// </summary>
    public bool CanPromote(int roleID) => IsReadyForPromotion(roleID)
        && PromotionOf(roleID) is { } cost
        && Wallet.GetOperationCount(CurrencyType_Gold) >= cost.requiredGoldNum
        && Wallet.GetNumber(CurrencyType_Promote) >= cost.requiredBreakCrystal
        && ProxyLogic.GetRolePiece(roleID) >= cost.requiredPieceCount;

    /// <summary>
    /// Pays for the next star and adds it. Its bonuses arrive when the screen posts MSG_ROLE_PROMOTE_DONE after its show.
    /// </summary>
    public bool Promote(int roleID)
    {
        // The price row is fetched before the star rises, because PromotionOf follows the current
        // star and would afterwards give the price of the next one.
        if (!CanPromote(roleID) || PromotionOf(roleID) is not { } cost)
        {
            return false;
        }

        // CanPromote has already compared the balances, so the results are not looked at. A
        // negative price in the table is raised to zero and cannot pay out.
        Wallet.TrySpend(CurrencyType_Gold, OperationData.Max(cost.requiredGoldNum, OperationData.Zero), CurrencyObtainPass.角色突破);
        Wallet.TrySpend(CurrencyType_Promote, Math.Max(cost.requiredBreakCrystal, 0), CurrencyObtainPass.角色突破);
        ProxyLogic.ConsumeRolePiece(roleID, cost.requiredPieceCount);
        ProxyLogic.AddRolePromotionLevel(roleID, 1);
        // Sent after the star is added, so the event carries the new star.
        BIEventHelper.SendRolePromotionEvent(roleID, ProxyLogic.GetRolePormotionLevel(roleID));
        return true;
    }

    public void OnRoleIncreasedExp(int roleID, int previousExp, int nowExp)
    {
        // Both totals are read with the hero's present stars, so only the experience makes the
        // difference.
        var from = GetRole_Level_Exp(roleID, previousExp).Level;
        var to = GetRole_Level_Exp(roleID, nowExp).Level;
        // Experience that stays inside a level ends here, as does a hero not owned, whose level is
        // 0 both times.
        if (from >= to)
        {
            return;
        }

        // One gain can pass several levels, and each has its own reward and notice: from 3 to 6
        // this gives 4, 5 and 6.
        var reached = Enumerable.Range(from + 1, to - from).ToList();
        // OfType drops the nulls of levels that have no row.
        foreach (var level in reached.Select(LadderOf(roleID).Level).OfType<RoleUpgradeTableData>())
        {
            Wallet.Gain(level.rewardType, level.rewardNum, CurrencyObtainPass.角色);
        }

        BIEventHelper.SendRoleHoldSituation();
        // The attributes are rebuilt before the message goes out, so its listeners find the new
        // values.
        ApplyGrowth(roleID);
        MSG_ROLE_COMMON_LEVEL_UP.Post(roleID, from, to);
        reached.ForEach(level => ShowLevelNotice(roleID, level));
        // True only for the step that crosses the mark: 19 to 22 triggers it, 20 to 21 does not.
        if (from < TutorialLevel && to >= TutorialLevel)
        {
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.ROLE_LEVEL, roleID, to);
        }
    }

    /// <summary>Shows what the star just gained has unlocked.</summary>
    public void OnRolePromoteAnimationDone(int roleID)
    {
        if (tableDatas.GetRoleTableData(roleID) is not { } role)
        {
            return;
        }

        var stars = ProxyLogic.GetRolePormotionLevel(roleID);
        // The cell shows from its unlock star onwards, since its value is read by stars, while the
        // skill must rise at exactly this star.
        var cell = stars >= role.PromotionCell.unlockPromotionLevel ? role.PromotionCell : null;
        var skill = role.skillTableDatas.FirstOrDefault(skill => skill.RisesAt(eRoleRoleSkillUnlockConditionType.RolePromotionLv, stars));
        UIManager.GetInstance().Open<UIRolePromotionView>(Notice(roleID, cell, skill));
    }

    public void GM_AddRoleExp() => ProxyLogic.GetAllOwnedRoleIDList().ForEach(roleID => ProxyLogic.AddRoleExp(roleID, DebugExp));

    private void OnRolePromoteDone(int roleID)
    {
        if (ProxyLogic.IsOwnThisRole(roleID))
        {
            ApplyGrowth(roleID);
        }
    }

    private void ApplyGrowth(int roleID)
    {
        OnRoleChanged();

        // Granted skills go to whoever is in the street, which need not be the leader.
        if (SystemsManager.Current.roleSystem == this && roleID == (Battlefield.Role?.TableId ?? ProxyLogic.CurrentRoleID))
        {
            // Equips the whole unlocked set, not only what this growth added.
            EquipUnlockedPassives(roleID);
        }
    }

    private void ShowLevelNotice(int roleID, int level)
    {
        var cell = tableDatas.GetRoleCellTableData_level(roleID, level);
        // Only passive skills count here, and when several rise at this level the last in the
        // table is shown.
        var skill = SkillsOf(roleID).LastOrDefault(
            skill => skill is RolePassiveSkillTableData && skill.RisesAt(eRoleRoleSkillUnlockConditionType.RoleLevel, level));
        // Most of the work of a level is silent: without a cell or a skill no view opens.
        if (cell is not null || skill is not null)
        {
            UIManager.GetInstance().Open<UIRoleUpgradeView>(Notice(roleID, cell, skill));
        }
    }

    /// <summary>
    /// Without a skill the id and level are 0 and the icon is empty. The level of a skill comes
    /// from the hero's stored growth, not from the level being announced.
    /// </summary>
    private UIRoleUpgradeModel Notice(int roleID, RoleCellTableData? cell, RoleSkillBaseTableData? skill) => new(roleID, this)
    {
        PromotionLv = ProxyLogic.GetRolePormotionLevel(roleID),
        CellTableData = cell,
        PassiveSkillID = skill?.skillID ?? 0,
        PassiveSkillIcon = skill?.skillIcon ?? "",
        PassiveSkillLv = skill is null ? 0 : LevelOf(roleID, skill),
    };
}
