/*
 * Loads the summon's pools, prices and drop ids from the configuration when the table is
 * constructed, and holds them from then on. Pool turns the ids of one config entry into bundle
 * rows and silently drops the unusable ones, so FindProblems is what reports a shortened or empty
 * pool. DrawPieceId picks one spirit out of a bundle and reads the wish weight afresh at each
 * call.
 */
namespace Game.Events.Holy;

/// <summary>The pools, prices and score track of the spirit summon.</summary>
public sealed class HolyDrawTable
{
    private const int NormalPool = 100470201;
    private const int GuaranteePool = 100470202;
    private const int FirstGuaranteePool = 100470203;
    private const int GuaranteeTriggers = 100470204;
    private const int SingleDraw = 100470205;
    private const int TenDraws = 100470206;
    private const int WishWeight = 100470207;

    public IReadOnlyList<HolyCheckpointRow> checkpoints { get; } = Rows<HolyCheckpointRow>.All;
    public HolyBundleRow[] normalDraws { get; } = Pool(NormalPool);
    public HolyBundleRow[] guarantees { get; } = Pool(GuaranteePool);
    public HolyBundleRow[] firstGuarantees { get; } = Pool(FirstGuaranteePool);
    public HolyBundleRow[] guaranteeTriggers { get; } = Pool(GuaranteeTriggers);
    public HolyPrice price1 { get; } = new(BaseConfig.Int(SingleDraw), BaseConfig.Int(SingleDraw, 2));
    public HolyPrice price10 { get; } = new(BaseConfig.Int(TenDraws), BaseConfig.Int(TenDraws, 2));
    public int dropId1 { get; } = BaseConfig.Int(SingleDraw, 3);
    public int dropId10 { get; } = BaseConfig.Int(TenDraws, 3);

    /// <summary>One spirit of the bundle. The wished one has as many chances as the wish weighs, every other one.</summary>
    public static int DrawPieceId(HolyBundleRow bundle, int wishPieceId)
    {
        var spirits = bundle.MagicElfPiecesIDs;
        // A wish that is not in the bundle adds nothing, and Max keeps a weight of 0 from
        // shrinking the range.
        var extraChances = spirits.Contains(wishPieceId) ? Math.Max(0, BaseConfig.Int(WishWeight) - 1) : 0;
        // With 4 spirits and a weight of 3 there are 2 extra chances: rolls 0 to 3 pick by index,
        // 4 and 5 give the wished spirit, which so has 3 chances in 6.
        var roll = Rng.Range(0, spirits.Length + extraChances);
        return roll < spirits.Length ? spirits[roll] : wishPieceId;
    }

    /// <summary>
    /// Max(1, ...) makes an entry without ids a problem too, since 0 rows are fewer than 1.
    /// </summary>
    public IEnumerable<string> FindProblems() =>
        from pool in new[] { NormalPool, GuaranteePool, FirstGuaranteePool, GuaranteeTriggers }
        where Pool(pool).Length < Math.Max(1, BaseConfig.Ints(pool).Length)
        select $"baseconfig {pool} is empty, or names an empty or unknown row of holyrealm_magicelfdrawc";

    /// <summary>
    /// OfType discards the nulls of ids that were not found. Rows without spirits go as well, since
    /// DrawPieceId would have nothing to pick from.
    /// </summary>
    private static HolyBundleRow[] Pool(int pool) =>
    [
        .. BaseConfig.Ints(pool).Select(id => Rows<HolyBundleRow>.Find(id)).OfType<HolyBundleRow>()
            .Where(row => row.MagicElfPiecesIDs.Length > 0),
    ];
}
