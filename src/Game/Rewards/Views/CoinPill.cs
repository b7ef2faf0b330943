namespace Game.Rewards;

/// <summary>
/// The icon and the amount of a currency. It follows the wallet, explains the currency when tapped and catches flying coins.
/// </summary>
public sealed class CoinPill : Button
{
    private const float RefreshSeconds = 0.2f;
    private const float TextInset = 16;
    private const float TextInsetBesideAdd = 60;

    private (OperationData Rough, long Whole)? _shown;
    private float _sinceRefresh;

    public int Currency
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                UIHelper.SetCoinIcon(Parts.Icon, value);
                Invalidate();
            }
        }
    }

    /// <summary>Whether a plus leads to more of the currency.</summary>
    public bool ShowsAdd
    {
        get;
        set
        {
            field = value;
            Parts.Add.Active = value;
            Parts.Amount.Right = value ? TextInsetBesideAdd : TextInset;
        }
    }

    /// <summary>Whether the amount is followed by a slash and the currency's limit.</summary>
    public bool ShowsLimit
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Invalidate();
            }
        }
    }

    /// <summary>Whether an empty balance is shown in red.</summary>
    public bool WarnsWhenEmpty { get; set; }

    /// <summary>Runs with the currency when the plus is tapped; without it the lack pop-up opens.</summary>
    public Action<int>? OnAdd { get; set; }

    public CoinFlying Flyer => Parts.Icon.GetOrAdd<CoinFlying>();

    public Vector2 IconPosition => Parts.Icon.Position;

    private CoinPillComponents Parts => field ??= CoinPillComponents.Bind(this);

    protected override void OnBuilt()
    {
        Clicked.Add(() => UITipsHelper.DisplayTips(UITipsType.CurrencyTips, Currency, IconPosition));
        Parts.Add.Clicked.Add(() => (OnAdd ?? ShowWays)(Currency));
    }

    private static void ShowWays(int currency) => UITipsHelper.DisplayTips(UITipsType.WaysToMore, currency);

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        _sinceRefresh += seconds;
        if (_sinceRefresh >= RefreshSeconds)
        {
            UpdateCount();
        }
    }

    private void Invalidate()
    {
        _shown = null;
        UpdateCount();
    }

    private void UpdateCount()
    {
        _sinceRefresh = 0;
        if (Currency < 1)
        {
            return;
        }

        // A big number cannot tell large whole counts apart, so both are compared.
        var balance = (CoinProxy.GetInstance().GetBalance(Currency), CoinProxy.GetInstance().GetNumber(Currency));
        if (balance != _shown)
        {
            _shown = balance;
            var amount = UIHelper.FormatBalance(Currency);
            Parts.Amount.Color = UIHelper.PriceColor(!WarnsWhenEmpty || balance.Item2 > 0);
            Parts.Amount.Text = ShowsLimit ? $"{amount}/{UIHelper.FormatCount(CurrencyHelper.GetMaxValue(Currency))}" : amount;
        }
    }
}
