/*
 * Runs the summon on the save: a draw is paid for, its fixed drop is granted, and bundles are
 * picked by weight and turned into pieces of live spirits. The score is a currency, not a field of
 * the save, and the claimed checkpoints are flags beside it. Once every checkpoint is claimed, the
 * flags are cleared and the score of the last one is paid off.
 */
namespace Game.Events.Holy;

/// <summary>The spirit summon: a free draw each day, a guarantee in every ten, a wish, and a score track that goes round.</summary>
public sealed class HolyDraw
{
    private const int UnguaranteedOfTen = 9;

    private readonly RTSHoly _rts;
    private readonly HolyRuntime _holy;

    public HolyDraw(RTSHoly rts, HolyRuntime holy)
    {
        (_rts, _holy) = (rts, holy);
        // Gives each checkpoint a flag, because flags are read by index. The list is only ever
        // lengthened, so it may hold more flags than there are checkpoints.
        while (rts.DrawRewards.Count() < table.checkpoints.Count)
        {
            rts.DrawRewards.Add(false);
        }
    }

    public static long Score => CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_HOLY_SUMMON_SCORE);

    public HolyDrawTable table { get; } = new();

    public bool isFreeDraw { get => _rts.IsFreeDraw; set => _rts.IsFreeDraw = value; }

    public int wishPieceId { get => _rts.WishPieceId; set => _rts.WishPieceId = value; }

    /// <summary>How full the track's bar is; the checkpoints stand at equal distances on it.</summary>
    public float TrackShare
    {
        get
        {
            var stops = table.checkpoints;
            // Counting works as an index only while the checkpoints stand in ascending order of
            // score.
            var reached = stops.Count(stop => stop.Integral <= Score);
            var from = reached > 0 ? stops[reached - 1].Integral : 0;
            // With stops at 100, 200 and 400, a score of 300 has reached 2 and is halfway to the
            // third: (2 + 0.5) / 3 = 0.83. A full track returns 1 first, as there is no next stop
            // to read.
            return reached == stops.Count ? 1 : (reached + ((float)(Score - from) / (stops[reached].Integral - from))) / stops.Count;
        }
    }

    public bool CanDraw1() => isFreeDraw || table.price1.IsAffordable;

    public bool CanDraw10() => table.price10.IsAffordable;

    /// <summary>Pays, draws and grants; the caller has asked <see cref="CanDraw1"/>.</summary>
    public List<DropResultItem> Draw1Piece()
    {
        // A free draw is used up before any coin is spent.
        if (!isFreeDraw)
        {
            table.price1.Pay();
        }

        isFreeDraw = false;
        // This drop is granted on its own; the returned list shows only the spirit pieces.
        DropSystem.GetInstance().Drop(table.dropId1, CurrencyObtainPass.圣境);
        return DrawXPieces(1);
    }

    public List<DropResultItem> Draw10Pieces()
    {
        // The caller must have asked CanDraw10; the free draw plays no part here and stays
        // available.
        table.price10.Pay();
        DropSystem.GetInstance().Drop(table.dropId10, CurrencyObtainPass.圣境);
        return Grant(Draw10Bundles());
    }

    /// <summary>Plain draws, with neither price nor score.</summary>
    public List<DropResultItem> DrawXPieces(int count) => Grant(DrawNormal(count));

    public bool IsClaimed(int stage) => _rts.DrawRewards[stage];

    public bool IsReach(int stage) => Score >= table.checkpoints[stage].Integral;

    /// <summary>Grants a reached checkpoint. After the last one the track starts over with the surplus of the score.</summary>
    public DropResult Claim(int stage)
    {
        _rts.DrawRewards.Modify(stage, true);
        var reward = DropSystem.GetInstance().Drop(table.checkpoints[stage].DropID, CurrencyObtainPass.圣境);
        // Only flags that belong to a checkpoint count, or a surplus one, still false, would keep
        // the track from starting over.
        if (!_rts.DrawRewards.Take(table.checkpoints.Count).Contains(false))
        {
            Reset();
        }

        return reward;
    }

    /// <summary>
    /// When the weights pick nothing the last bundle is taken; an empty pool gives null, which
    /// Grant skips.
    /// </summary>
    private static HolyBundleRow? DrawFrom(HolyBundleRow[] pool) =>
        WeightedDraw.Index(pool, bundle => bundle.Weight) is >= 0 and var index ? pool[index] : pool.LastOrDefault();

    private List<HolyBundleRow?> DrawNormal(int count) => [.. Enumerable.Range(0, count).Select(_ => DrawFrom(table.normalDraws))];

    private List<HolyBundleRow?> Draw10Bundles()
    {
        var nine = DrawNormal(UnguaranteedOfTen);
        // Only a draw of ten uses up the first-draw guarantee; single draws leave it waiting. The
        // guaranteed bundle comes first in the result.
        if (_rts.IsFirstDraw)
        {
            _rts.IsFirstDraw = false;
            return [DrawFrom(table.firstGuarantees), .. nine];
        }

        // If one of the nine is a trigger, the tenth is a plain draw; otherwise it comes from the
        // guaranteed pool.
        return [.. nine, DrawFrom(nine.Intersect(table.guaranteeTriggers).Any() ? table.normalDraws : table.guarantees)];
    }

    private List<DropResultItem> Grant(List<HolyBundleRow?> bundles)
    {
        var pieces = new List<DropResultItem>();
        foreach (var bundle in bundles.OfType<HolyBundleRow>())
        {
            // A piece whose spirit is not in the game is neither granted nor listed. Two bundles
            // for the same spirit stay two entries.
            if (_holy.GetMystic(HolyDrawTable.DrawPieceId(bundle, wishPieceId)) is { } mystic)
            {
                mystic.piece += bundle.Number;
                pieces.Add(new DropResultItem(DropContentItemType.HolyPiece, mystic.id, bundle.Number));
            }
        }

        return pieces;
    }

    private void Reset()
    {
        for (var stage = 0; stage < _rts.DrawRewards.Count(); stage++)
        {
            _rts.DrawRewards.Modify(stage, false);
        }

        // Takes the last checkpoint's score and leaves the rest: 530 with a last stop at 500
        // starts the next round at 30.
        new HolyPrice(GameConstants.CURRENCY_TYPE_HOLY_SUMMON_SCORE, table.checkpoints[^1].Integral).Pay();
    }
}
