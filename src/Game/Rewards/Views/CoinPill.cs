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
    private bool? _hasWaysToMore;

    public int Currency
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _hasWaysToMore = UILackModel.HasWaysTo(value);
                UIHelper.SetCoinIcon(Parts.Icon, value);
                ShowPlus();
                Invalidate();
            }
        }
    }

    /// <summary>Asks for the plus; it stays away while the game has no way to more of the currency.</summary>
    public bool ShowsAdd
    {
        get;
        set
        {
            field = value;
            ShowPlus();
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

    /// <summary>Runs with the currency when the plus is tapped; without it the lack pop-up opens.</summary>
    public Action<int>? OnAdd
    {
        get;
        set
        {
            field = value;
            ShowPlus();
        }
    }

    public CoinFlying Flyer => Parts.Icon.GetOrAdd<CoinFlying>();

    public Vector2 IconPosition => Parts.Icon.Position;

    private CoinPillComponents Parts => field ??= CoinPillComponents.Bind(this);

    protected override void OnBuilt()
    {
        Clicked.Add(() => UITipsHelper.DisplayTips(UITipsType.CurrencyTips, Currency, IconPosition));
        Parts.Add.Clicked.Add(() => (OnAdd ?? UILackView.ShowWays)(Currency));
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        _sinceRefresh += seconds;
        if (_sinceRefresh >= RefreshSeconds)
        {
            UpdateCount();
        }
    }

    private void ShowPlus()
    {
        Parts.Add.Active = ShowsAdd && (_hasWaysToMore ?? OnAdd != null);
        Parts.Amount.Right = Parts.Add.Active ? TextInsetBesideAdd : TextInset;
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
            Parts.Amount.Text = ShowsLimit ? $"{amount}/{UIHelper.FormatCount(CurrencyHelper.GetMaxValue(Currency))}" : amount;
        }
    }
}
