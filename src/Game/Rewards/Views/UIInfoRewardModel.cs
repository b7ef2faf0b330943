namespace Game.Rewards;

/// <summary>A notice that owes the player an amount. It pays exactly once: when it closes, or when it is dropped unseen.</summary>
public sealed class UIInfoRewardModel : UIModel
{
    private bool _paid;

    public string TitleKey { get; set; } = "";
    public string ContentKey { get; set; } = "";
    public string BtnKey { get; set; } = "";
    public int TokenId { get; set; }
    public OperationData TokenCount { get; set; } = OperationData.Zero;
    public CurrencyObtainPass Pass { get; set; }

    /// <summary>Further rewards that the caller has granted itself; the first is shown.</summary>
    public DropResult? DropResults { get; set; }

    public override void OnDropped() => Pay(Screen.Size / 2);

    public void Pay(Vector2 from)
    {
        if (!_paid)
        {
            _paid = true;
            CoinProxy.GetInstance().AddCoinWithAnimation_OD(TokenId, TokenCount, from, true, Pass);
        }
    }
}
