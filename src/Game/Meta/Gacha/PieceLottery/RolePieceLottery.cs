namespace Game.Meta;

/// <summary>The hero-piece lottery. A paid draw is paid and granted when its egg has hatched, open screen or not.</summary>
public sealed class RolePieceLottery : SingletonObject<RolePieceLottery>, IChangeUser
{
    public const int Ticket = GameConstants.CURRENCY_TYPE_ROLE_PIECE_EGG;
    public const long HatchMilliseconds = 3500;

    private const int PriceOfOneConfig = 84;
    private const int PriceOfTenConfig = 85;
    private const int DropConfig = 87;
    private const int AdConfig = 359;
    private const int Ten = 10;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.主角碎片抽奖;

    public static int DropID => BaseConfig.Int(DropConfig);

    public static int AdID => BaseConfig.Int(AdConfig);

    public static bool HasFree => RolePieceLotteryProxy.GetInstance().HasFree();

    public bool IsHatching { get; private set; }

    /// <summary>Raised when an egg begins to hatch and when it is done.</summary>
    public Signal Changed { get; } = new();

    /// <summary>The price in tickets, the free draw aside.</summary>
    public static int PriceOf(LotteryDraw draw) => draw switch
    {
        LotteryDraw.Once => BaseConfig.Int(PriceOfOneConfig),
        LotteryDraw.Ten => BaseConfig.Int(PriceOfTenConfig),
        _ => 0,
    };

    public static int CountOf(LotteryDraw draw) => draw switch
    {
        LotteryDraw.Once => 1,
        LotteryDraw.Ten => Ten,
        _ => (int)Rows<AdTableData>.Get(AdID).EffectNum_1,
    };

    public static bool CanAfford(LotteryDraw draw) => IsFree(draw) || CoinProxy.GetInstance().CanAfford(Ticket, PriceOf(draw));

    public static RedpointNode.ePointType? GetPoint() => SystemManagement.IsSystemOpen(SystemIds.RolePieceLottery)
        ? RedpointNode.PointFor(HasFree || CanAfford(LotteryDraw.Ten), AdSystem.GetInstance().AdIsReady(AdID))
        : null;

    /// <summary>Starts a draw. A paid one is refused while another hatches; a watched video always gets its eggs.</summary>
    public void Start(LotteryDraw draw)
    {
        if (IsHatching && draw != LotteryDraw.Video)
        {
            return;
        }

        if (!CanAfford(draw))
        {
            UILackView.Show(Ticket);
            return;
        }

        // What costs no tickets is booked and won at once, so that neither midnight nor a closed game comes in between.
        var won = TakeFree(draw) ? Drop(draw) : null;
        IsHatching = true;
        SingletonManager.UserScope.After(HatchMilliseconds, () => Finish(draw, won));
        Changed.Raise();
    }

    public void ChangeUser() => IsHatching = false;

    private static bool IsFree(LotteryDraw draw) => draw == LotteryDraw.Video || (draw == LotteryDraw.Once && HasFree);

    private static bool TakeFree(LotteryDraw draw)
    {
        var isFree = IsFree(draw);
        if (isFree && draw == LotteryDraw.Once)
        {
            RolePieceLotteryProxy.GetInstance().UseFree();
        }

        return isFree;
    }

    private static DropResult Drop(LotteryDraw draw) => DropSystemHelper.DropGroup(Enumerable.Repeat(DropID, CountOf(draw)), Pass);

    private void Finish(LotteryDraw draw, DropResult? won)
    {
        IsHatching = false;
        if (won != null || CoinProxy.GetInstance().TrySpend(Ticket, PriceOf(draw), Pass))
        {
            UICommonTools.ShowRewards(won ?? Drop(draw));
        }
        else
        {
            UILackView.Show(Ticket);
        }

        Changed.Raise();
    }
}
