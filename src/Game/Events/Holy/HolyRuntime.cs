/*
 * Computes levels, prices and bonuses from the save and the stage table at each read, so a change
 * to the save shows at once. A step of growth asks its Can method, pays, writes the save and then
 * has HolySystem rebuild the hero's attributes; it returns None or the reason for refusal. The
 * summon, the synergies and the spirits work on the same save. Release ends the listening for new
 * days and must be called when a runtime is replaced.
 */
using static Game.Events.Holy.HolyRefusal;
using static Game.UI.RedpointNode;

namespace Game.Events.Holy;

/// <summary>The live sanctuary: its own level and stage, and the owner of spirits, summon and synergies.</summary>
public sealed partial class HolyRuntime
{
    private const int ShownAttributes = 4;
    private const int VideoConfig = 358;

    private readonly RTSHoly _rts;
    private readonly Scope _scope = new();

    public HolyRuntime(RTSHoly rts)
    {
        _rts = rts;
        // This and the synergy receive the runtime before mystics is set, so their constructors
        // may only store the reference.
        draw = new HolyDraw(rts, this);
        synergy = new HolySynergy(rts, this);

        // A record whose spirit has left the table stays in the save, but not in the game.
        var costs = new MysticBoostTable();
        // The list is fixed from here on: a record added to the save later appears only in a new
        // runtime. All the spirits share one cost table.
        mystics = [.. rts.AllMystic.Where(saved => Rows<MysticRow>.Find(saved.Id) != null).Select(saved => new MysticMember(saved, costs))];
        MSG_PAST_DAYS.Listen(_scope, OnPastDays);
    }

    /// <summary>For screens and rules that run only while an archive is loaded.</summary>
    public static HolyRuntime Current => HolyProxy.GetInstance().runtime ?? throw new InvalidOperationException("No archive is loaded.");

    public HolyBoostTable holyBoostTable { get; } = new();
    public IReadOnlyList<MysticMember> mystics { get; }
    public HolyDraw draw { get; }
    public HolySynergy synergy { get; }
    public int videoAdId { get; } = BaseConfig.Int(VideoConfig);

    public int holyLevel => _rts.Level;
    public int holyStage => _rts.Stage;
    public int maxHolyLevel => holyBoostTable.GetMaxLevel(holyStage);
    public bool fullLevel => holyLevel >= maxHolyLevel;
    public bool fullStage => holyStage >= holyBoostTable.maxStage;
    /// <summary>
    /// Prices and bonuses go by this figure, because holyLevel starts again at 1 with each stage.
    /// </summary>
    public int accHolyLevel => holyBoostTable.GetAccumulatedLevel(holyStage, holyLevel);

    public HolyBonus[] properties => [.. Enumerable.Range(0, ShownAttributes).Select(GetProperty)];

    /// <summary>Counts like the others, but no screen lists it.</summary>
    public HolyBonus implictProperty => GetProperty(ShownAttributes);

    /// <summary>The bonuses before the latest stage.</summary>
    public HolyBonus[] prevProperties { get; private set; } = [];

    public (HolyPrice First, HolyPrice Second) LevelUpPrice => holyBoostTable.GetLevelUpPrice(holyStage, accHolyLevel);

    public (HolyPrice First, HolyPrice Second) StageUpPrice => holyBoostTable.GetStageUpPrice(holyStage);

    public void Release() => _scope.Dispose();

    public string CanLevelUp() => fullLevel ? FullLevel : Afford(LevelUpPrice);

    public string CanStageUp() => fullStage ? FullStage : Afford(StageUpPrice);

    public int GetLevelUpLackCoinType() => LackingCurrency(LevelUpPrice);

    public int GetStageUpLackCoinType() => LackingCurrency(StageUpPrice);

    public string LevelUp()
    {
        if (CanLevelUp() is not None and var reason)
        {
            return reason;
        }

        // The price depends on the present level, so it must be paid before the level rises.
        Pay(LevelUpPrice);
        _rts.Level++;
        // Comes after the save is written, since the attributes are recomputed from it.
        HolySystem.OnPropChanged();
        return None;
    }

    public string StageUp()
    {
        if (CanStageUp() is not None and var reason)
        {
            return reason;
        }

        // The bonuses and the price both follow the present stage, so they must be read before the
        // stage changes. Otherwise prevProperties would equal the new bonuses and the next stage's
        // price would be charged.
        prevProperties = properties;
        Pay(StageUpPrice);
        (_rts.Stage, _rts.Level) = (holyStage + 1, 1);
        MSG_SKILL_MYSTIC_REFRESH.Post();
        HolySystem.OnPropChanged();
        return None;
    }

    /// <summary>
    /// A closed system shows nothing. The red point of growth, spirits or synergies comes before
    /// whatever the summon would show.
    /// </summary>
    public ePointType? ShowReddot() => !SystemManagement.IsSystemOpen(SystemIds.HolyRealm) ? null
        : ShowHolyReddot() || ShowHolyMysticReddot() || ShowHolyIllustrationReddot() ? ePointType.Redpoint
        : ShowHolySummonReddot();

    public ePointType? ShowHolySummonReddot() => PointFor(draw.isFreeDraw, AdSystem.GetInstance().AdIsReady(videoAdId));

    /// <summary>
    /// An empty open slot counts only when a composed spirit is free to fill it.
    /// </summary>
    public bool ShowHolyReddot() => (HasEmptySlot() && HaveCandidates()) || CanLevelUp() is None || CanStageUp() is None;

    public bool ShowHolyMysticReddot() => mystics.Any(static mystic => mystic.ShowRedDot());

    public bool ShowHolyIllustrationReddot() => synergy.ShowRedDot();

    /// <summary>
    /// Names the first currency that falls short, in price order. 0 means that both can be paid,
    /// and Afford relies on that.
    /// </summary>
    private static int LackingCurrency((HolyPrice First, HolyPrice Second) price) =>
        !price.First.IsAffordable ? price.First.Currency : !price.Second.IsAffordable ? price.Second.Currency : 0;

    private static string Afford((HolyPrice, HolyPrice) price) => LackingCurrency(price) == 0 ? None : NotEnoughCoin;

    private static void Pay((HolyPrice First, HolyPrice Second) price)
    {
        price.First.Pay();
        price.Second.Pay();
    }

    private HolyBonus GetProperty(int index) => holyBoostTable.GetProperty(index, holyStage, accHolyLevel);

    private void OnPastDays(int days)
    {
        // The number of days does not matter: after three days away there is still one free draw.
        draw.isFreeDraw = true;
        MSG_UI_REFRESH.Post(nameof(UIHolySummonView));
        MSG_UI_REFRESH.Post(nameof(UIHolyMainView));
    }
}
