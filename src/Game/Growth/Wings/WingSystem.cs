/*
 * Grows the wings and turns their state into attribute bonuses and an equipped skill. Feeding pays
 * a cost and gains experience, which the wallet holds as a currency. Once it meets the need,
 * UpgradeIfFull raises the level within a stage, while the last level of a stage waits for a paid
 * Upstage. Both end in Advance, which empties the experience, moves the store on, equips the skill
 * and refills the bonuses. Stage, level and stars live in WingProxy, so a change to them reaches
 * the bonuses only through FillParameters.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>
/// The wings: plumes buy experience, experience fills levels and stages, and every owned skin adds a bonus by its stars.
/// The skin in use gives its skill once the wings are far enough.
/// </summary>
public sealed class WingSystem() : BaseSystem(SystemType_AttributeRelated.WingSystem)
{
    /// <summary>
    /// Differs from 0, which is a valid answer for a paid feeding whose drop held no wing
    /// experience.
    /// </summary>
    public const int Refused = -1;

    private const int ShownBonuses = 2;

    private const CurrencyObtainPass Reason = CurrencyObtainPass.翅膀;

    public WingTableDatas tableDatas => TableCache.Get<WingTableDatas>();

    public WingPhaseTableData Phase => Rows<WingPhaseTableData>.Get(Store.Stage);

    /// <summary>
    /// Its stage tells three cases apart: equal to the current one within a stage, greater at the
    /// stage's end, -1 at the top.
    /// </summary>
    public (int Stage, int Level) Next => tableDatas.GetNextStageLevel(Store.Stage, Store.Level);

    public long Exp => Wallet.GetNumber(CURRENCY_TYPE_WING_EXP);

    /// <summary>
    /// Looked up by the level within the stage alone, so all stages share one curve; a level
    /// without a row throws.
    /// </summary>
    public int ExpNeeded => tableDatas.GetExpOfUpgrade(Store.Level);

    public bool CanGrow => EnableUpstage() ? EnableUpstage_currency() : EnableAddExp() && EnableAddExp_currency();

    private static WingProxy Store => WingProxy.GetInstance();

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    public override void Init()
    {
        InitParameters();
        // Runs at each Init, so a skin that becomes free in the table also reaches existing
        // players.
        Array.ForEach(tableDatas.freeAvatarIDList, Store.UnlockAvatar);
        SystemManagement.WhenOpen(SystemIds.Wings, SingletonManager.UserScope, FillParameters);
        MSG_WING_UNLOCK_WING.Listen(SingletonManager.UserScope, FillParameters);
    }

    [Grants(Acquisition.WingLook)]
    internal static void Grant(PaymentProductInfo product) => Store.UnlockAvatar(product.GameProductID);

    public void FillParameters()
    {
        // Leaves earlier contributions untouched while the system is closed, which is why Init
        // also hands this method to WhenOpen.
        if (!SystemManagement.IsSystemOpen(SystemIds.Wings))
        {
            return;
        }

        // The bonuses are rebuilt from nothing; without the clearing, each refill would add them
        // again.
        ClearContributions();
        foreach (var (mark, value) in tableDatas.GetAttributeValuesOfLevel(Store.Stage, Store.Level))
        {
            Contribute(mark, value);
        }

        foreach (var skin in Store.AvatarList)
        {
            // A skin without a star row adds nothing.
            if (tableDatas.GetWingStarTableData(skin, Store.GetStar(skin)) is { } star)
            {
                Contribute(star.Mark, star.LvAttributeInit);
            }
        }

        ReportAll();
    }

    /// <summary>The bonuses that screens list, now and after the next step; there is no next at the top. The third counts unseen.</summary>
    public List<(int AttributeID, float Now, float? Next)> BonusesNowAndNext()
    {
        // Empty at the top, where no row fits stage -1. Otherwise bonuses pair by position, so the
        // next row must list the shown ones in the same order.
        var next = tableDatas.GetAttributeValuesOfLevel(Next.Stage, Next.Level);
        return [.. Phase.BonusesAt(Store.Level).Take(ShownBonuses)
            .Select((now, i) => (now.Mark.affectedAttributeID, now.Value, next.Length > 0 ? next[i].Value : (float?)null))];
    }

    /// <summary>Whether the wings wait at the end of their stage, whatever leaving it costs.</summary>
    public bool EnableUpstage() => Next.Stage > Store.Stage && Exp >= ExpNeeded;

    public bool EnableAddExp() => Next.Stage > 0 && !EnableUpstage();

    public bool EnableAddExp_currency() => TimesAffordable(Phase.upgradeConsume) > 0;

    public bool EnableUpstage_currency() => TimesAffordable(Phase.upStageConsume) > 0;

    public bool EnableAddSkin() =>
        Array.Exists(tableDatas.StarredSkins, static skin => Store.IsUnlockAvatar(skin.id) || Store.IsUpStar(skin.id));

    /// <summary>Feeds the wings once; answers the experience gained.</summary>
    public long AddExp()
    {
        // TryPay stands last because it spends: a refusal for any other reason must cost nothing.
        if (!EnableAddExp() || !TryPay(Phase.upgradeConsume, times: 1))
        {
            return Refused;
        }

        var gained = ExpIn(DropSystem.GetInstance().Drop(Phase.expDropID, Reason));
        UpgradeIfFull();
        return gained;
    }

    /// <summary>How many feedings reach the next level, as far as the wallet goes, and what each of them costs.</summary>
    public int GetCouldAddExpCount(out (int Currency, int Amount)[] itemList)
    {
        itemList = Phase.upgradeConsume;
        var each = EnableAddExp() ? RollExp() : 0;
        // Rounds up: with a need of 100, 30 in hand and 20 a feeding, (70 + 19) / 20 gives 4. At
        // least one feeding is asked for, then the wallet caps it, and a cap of 0 becomes Refused.
        var count = each > 0 ? Math.Min(Math.Max(1, (ExpNeeded - Exp + each - 1) / each), TimesAffordable(Phase.upgradeConsume)) : 0;
        return count > 0 ? (int)count : Refused;
    }

    public long AddExpToNextLevel(int addTimes)
    {
        if (addTimes < 1 || !EnableAddExp() || !TryPay(Phase.upgradeConsume, addTimes))
        {
            return Refused;
        }

        // One roll is multiplied by the count rather than rolled for each feeding, and is credited
        // by hand here, unlike the drop in AddExp.
        var gained = addTimes * RollExp();
        Wallet.Gain(CURRENCY_TYPE_WING_EXP, gained, Reason);
        UpgradeIfFull();
        return gained;
    }

    public bool Upstage()
    {
        if (!EnableUpstage() || !TryPay(Phase.upStageConsume, times: 1))
        {
            return false;
        }

        Advance();
        MSG_WING_REFRESH.Post();
        return true;
    }

    public bool UnlockAvatar(int avatarID)
    {
        // A skin with no next star row gives null, which counts as refused. Ownership is checked
        // before the payment, so an owned skin is not charged again.
        if (Store.IsOwnedOneAvatar(avatarID) || Store.GetNextStar(avatarID)?.upStarCost.TryPay() != true)
        {
            return false;
        }

        Store.UnlockAvatar(avatarID);
        return true;
    }

    /// <summary>Buys a skin outright at the store.</summary>
    public void BuyAvatar(int avatarID)
    {
        if (!Store.IsOwnedOneAvatar(avatarID) && tableDatas.GetWingAvatarTableData(avatarID) is { paymentID.Length: > 0 } skin)
        {
            // The skin is handed out only in the callback given to PayInReal, not when this method
            // returns.
            var wings = new DropResultItem(DropContentItemType.WingAvatar, avatarID, 1);
            PayProxy.GetInstance().PayInReal(
                skin.paymentID, () => UICommonTools.ShowRewards(DropSystem.GetInstance().DropItem(wings, Reason)));
        }
    }

    public bool UpStar(int avatarID)
    {
        if (!Store.IsOwnedOneAvatar(avatarID) || Store.GetNextStar(avatarID)?.upStarCost.TryPay() != true)
        {
            return false;
        }

        Store.SetStar(avatarID);
        // Refilled before the message, so that listeners read bonuses that include the new star.
        FillParameters();
        MSG_WING_REFRESH.Post();
        return true;
    }

    public void SwitchAvatar(int avatarID)
    {
        if (avatarID == Store.AvatarID || !Store.IsOwnedOneAvatar(avatarID))
        {
            return;
        }

        // Must come before AvatarID changes, since it looks up the skill to remove by the skin
        // still in use.
        UnequipPassiveSkill();
        GrantSkillOf(avatarID);
        Store.AvatarID = avatarID;
    }

    /// <summary>
    /// Compares stage first, then level: a condition of (2, 5) is met at (2, 7), one of (3, 1) is
    /// not. An unknown skin gives null, and null &lt;= 0 is false.
    /// </summary>
    public bool IsUnlockedPassiveSkill(int avatarID) =>
        tableDatas.GetWingAvatarTableData(avatarID)?.conditionOfUnlockPassiveSkill.CompareTo((Store.Stage, Store.Level)) <= 0;

    public void EquipPassiveSkill() => GrantSkillOf(Store.AvatarID);

    public void UnequipPassiveSkill()
    {
        if (tableDatas.GetWingAvatarTableData(Store.AvatarID) is { } skin)
        {
            Skills.UnequipBySystem(skin.passiveSkillID);
        }
    }

    /// <summary>The level of a skin's skill, which is one more than its stars.</summary>
    public int GetStar(int skillID)
    {
        // Free skins are not searched, so their skills stay at level 1; a starred skin with 3
        // stars gives 4.
        foreach (var skin in tableDatas.StarredSkins)
        {
            if (skin.passiveSkillID == skillID && Store.GetStar(skin.id) >= 0)
            {
                return Store.GetStar(skin.id) + 1;
            }
        }

        return 1;
    }

    private static long ExpIn(DropResult drop) =>
        drop.Items.Where(item => item is { Type: DropContentItemType.Currency, ID: CURRENCY_TYPE_WING_EXP }).Sum(item => item.Count);

    /// <summary>
    /// The scarcest currency decides: 25 and 7 in hand against costs of 10 and 2 allow min(2, 3) =
    /// 2. An amount of 0 counts as 1 to avoid dividing by zero, and an empty cost list makes Min
    /// throw.
    /// </summary>
    private static long TimesAffordable((int Currency, int Amount)[] costs) =>
        costs.Min(static cost => Wallet.GetNumber(cost.Currency) / Math.Max(1, cost.Amount));

    /// <summary>
    /// Every cost is checked before the first is spent, so a shortage of the second currency does
    /// not lose the first.
    /// </summary>
    private static bool TryPay((int Currency, int Amount)[] costs, int times) =>
        TimesAffordable(costs) >= times && Array.TrueForAll(costs, cost => Wallet.TrySpend(cost.Currency, cost.Amount * times, Reason));

    private long RollExp() => ExpIn(DropSystem.GetInstance().GetDropResult(Phase.expDropID));

    private void GrantSkillOf(int avatarID)
    {
        if (SystemManagement.IsSystemOpen(SystemIds.Wings) && IsUnlockedPassiveSkill(avatarID))
        {
            Skills.EquipBySystem(Rows<WingAvatarTableData>.Get(avatarID).passiveSkillID);
        }
    }

    /// <summary>
    /// Rises one level at most, as Advance empties the experience. At a stage's end the full
    /// experience stays, which is what EnableUpstage looks for.
    /// </summary>
    private void UpgradeIfFull()
    {
        if (Next.Stage == Store.Stage && Exp >= ExpNeeded)
        {
            Advance();
        }
    }

    // Experience beyond the need is not carried over.
    private void Advance()
    {
        // Emptied while the old level still stands; callers have already made sure that Next is
        // not (-1, -1).
        Wallet.TrySpend(CURRENCY_TYPE_WING_EXP, Exp, Reason);
        (Store.Stage, Store.Level) = Next;
        // Follows the new stage and level, because they may just have met the skill's condition.
        EquipPassiveSkill();
        FillParameters();
        BIEventHelper.SendWingEvent(-1);
    }
}
