/*
 * Turns the worn ring into attribute bonuses and carries out every change to it. RingProxy holds
 * the rings; this class checks the rules, moves the essence, posts the messages that views listen
 * to and reports the events. Refill rebuilds the bonuses from the worn ring and has to run
 * whenever that ring or its enhancement changes. Bonuses, enhancement costs and melting returns
 * come from curves whose arguments lie in consecutive configuration rows, with the ring's quality
 * as the column.
 */
using static Game.Config.GameConstants;
using static Game.Growth.RingSystem.eRingArgsType;

namespace Game.Growth;

/// <summary>Wears, enhances and melts down rings, and provides the bonuses of the one that is worn.</summary>
public sealed class RingSystem() : BaseSystem(SystemType_AttributeRelated.RingSystem)
{
    /// <summary>
    /// A row of the base configuration, not the capacity itself; the next constant is a row as
    /// well.
    /// </summary>
    private const int CapacityConfig = 300;
    private const int MaxEnhancementConfig = 339;
    /// <summary>
    /// The last total level on the exponential curve; from 61 on the bonus is linear.
    /// </summary>
    private const int LastExponentialLevel = 60;

    /// <summary>The rows of "baseconfig" that hold the arguments of the curves, one column for each quality.</summary>
    public enum eRingArgsType
    {
        /// <summary>
        /// Members without a number count on from the one before, giving 302 to 304 and 312 to 318.
        /// The curves reach their further arguments by adding to the first, so the order must stay.
        /// </summary>
        RingATKFn1Args1 = 301,
        RingATKFn1Args2,
        RingATKFn2Args1,
        RingATKFn2Args2,
        RingHPFn1Args1 = 311,
        RingHPFn1Args2,
        RingHPFn2Args1,
        RingHPFn2Args2,
        RingEnhanceArgs1,
        RingEnhanceArgs2,
        RingDismantleArgs1,
        RingDismantleArgs2,
    }

    public int BagCapacity => BaseConfig.Int(CapacityConfig);

    public int EnhancementMaxLevel => BaseConfig.Int(MaxEnhancementConfig);

    private static RingProxy Store => RingProxy.GetInstance();

    public static float CalculateRingATK(RTSRingItemData ring) => Bonus(RingATKFn1Args1, ring);

    /// <summary>
    /// One curve serves both health and health recovery.
    /// </summary>
    public static float CalculateRing_Hp_HPRecover(RTSRingItemData ring) => Bonus(RingHPFn1Args1, ring);

    /// <summary>
    /// Grows with the enhancement level alone, not with Lv, and drops the fraction. With arguments
    /// 10 and 0.1, level 5 gives 10 * e^0.5, about 16.49, so 16.
    /// </summary>
    public static int IntensifyConsumedCount(RTSRingItemData ring) => (int)Exponential(RingEnhanceArgs1, ring, ring.EnhancementLv);

    public static int DecomposedObtainCount(RTSRingItemData ring) => (int)Exponential(RingDismantleArgs1, ring, ring.EnhancementLv);

    public static float GetRingArgs(eRingArgsType type, int quality) => BaseConfig.Float((int)type, quality);

    /// <summary>The sub-attributes that are shown, with those of one attribute summed up if asked.</summary>
    public static List<(int AttributeID, float Value)> HandleTheSames(bool mergeTheSames, RTSRingItemData ring)
    {
        // Hidden sub-attributes are left out of this list only; Refill contributes them too.
        // Unmerged, two entries of 0.05 and 0.03 for one attribute stay apart; merged, they give
        // 0.08.
        var shown = ring.SubAttributeList.Where(sub => sub.Display)
            .Select(sub => (ID: AttributeParametersMark.First(sub.AttributeMark).affectedAttributeID, Value: sub.AttributeValue));
        return [.. mergeTheSames ? shown.GroupBy(sub => sub.ID).Select(same => (same.Key, same.Sum(sub => sub.Value))) : shown];
    }

    public override void InitParameters()
    {
        base.InitParameters();
        Refill();
    }

    public bool BagIsFull() => Store.RingCount >= BagCapacity;

    public void EquipRing(int instanceID)
    {
        if (instanceID == Store.CurrentRingInstanceID || Store.GetRingItemData(instanceID) is not { Row: { } row } ring)
        {
            return;
        }

        var skills = SystemsManager.GetInstance().skillmentSystem;
        // The old skill must go before the worn id changes, because CurrentRing is looked up
        // through that id. Refill reads it too, and so comes after the change.
        if (Store.CurrentRing?.Row is { } old)
        {
            skills.UnequipBySystem(old.skillID);
        }

        Store.CurrentRingInstanceID = instanceID;
        skills.EquipBySystem(row.skillID);
        Refill();
        MSG_RING_EQUIP.Post(instanceID);
        BIEventHelper.SendRingEvent(BIEventEnum.eRingOperateType.Equip, ring);
    }

    public bool IntensifyRing(int instanceID)
    {
        // The checks run from left to right, so essence is spent only on a known ring below the
        // maximum. The price is that of the level before the increase.
        if (Store.GetRingItemData(instanceID) is not { Row: not null } ring || ring.EnhancementLv >= EnhancementMaxLevel
            || !CoinProxy.GetInstance().TrySpend(CURRENCY_TYPE_RING_ESSENCE, IntensifyConsumedCount(ring), CurrencyObtainPass.强化戒指))
        {
            return false;
        }

        Store.IntensifyRing(ring);
        Refill();
        MSG_RING_INTENSIFY.Post(instanceID);
        BIEventHelper.SendRingEvent(BIEventEnum.eRingOperateType.Enhance, ring);
        return true;
    }

    public void DecomposeRing(int instanceID, Vector2 startPosition)
    {
        if (Melt(instanceID, startPosition))
        {
            MSG_RING_DELETE.Post(instanceID);
        }
    }

    /// <summary>Announces only the rings that were really melted, since tasks count them.</summary>
    public void BatchDecomposeRing(IEnumerable<int> instanceIDList, Vector2 startPosition) =>
        MSG_RING_BATCH_DELETE.Post(instanceIDList.ToList().FindAll(id => Melt(id, startPosition)));

    // The arguments of a curve follow its first one.
    private static float Exponential(eRingArgsType curve, RTSRingItemData ring, int level)
    {
        // A ring whose row is gone counts as quality 1, so it can still be melted down for
        // essence.
        var quality = ring.Row?.quality ?? 1;
        return GetRingArgs(curve, quality) * MathF.Exp(GetRingArgs(curve + 1, quality) * level);
    }

    private static float Bonus(eRingArgsType curve, RTSRingItemData ring)
    {
        // Level and enhancement count together: level 58 with +2 makes 60 and stays exponential,
        // with +3 it makes 61 and takes the third argument * 61 plus the fourth.
        var (level, quality) = (ring.Lv + ring.EnhancementLv, ring.Row?.quality ?? 1);
        return level > LastExponentialLevel
            ? (GetRingArgs(curve + 2, quality) * level) + GetRingArgs(curve + 3, quality)
            : Exponential(curve, ring, level);
    }

    private static bool Melt(int instanceID, Vector2 startPosition)
    {
        // The worn ring is refused, so Refill is not needed after melting. The callers post the
        // message, one for a single ring or one for a whole batch.
        if (instanceID == Store.CurrentRingInstanceID || Store.GetRingItemData(instanceID) is not { } ring)
        {
            return false;
        }

        BIEventHelper.SendRingEvent(BIEventEnum.eRingOperateType.Decompose, ring);
        CoinProxy.GetInstance().AddCoinWithAnimation(
            CURRENCY_TYPE_RING_ESSENCE, DecomposedObtainCount(ring), startPosition, false, true, CurrencyObtainPass.分解戒指);
        Store.DeleteRing(instanceID);
        return true;
    }

    private void Refill()
    {
        // Clearing first keeps the previous ring's values from adding to the new ones. The report
        // at the end goes out even when no ring is worn.
        ClearContributions();
        if (Store.CurrentRing is { Row: { } row } ring)
        {
            Contribute(row.attackMark, CalculateRingATK(ring));
            Contribute(row.hpMark, CalculateRing_Hp_HPRecover(ring));
            Contribute(row.hpRecoverMark, CalculateRing_Hp_HPRecover(ring));
            foreach (var sub in ring.SubAttributeList)
            {
                Contribute(AttributeParametersMark.First(sub.AttributeMark), sub.AttributeValue);
            }
        }

        ReportAll();
    }
}
