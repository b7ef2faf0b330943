namespace Game.Rewards;

/// <summary>
/// A notice of an amount for the player. It pays exactly once: when its caller asks for it, and at the latest when it closes or is
/// dropped unseen.
/// </summary>
public sealed class UIInfoRewardModel : UIModel
{
    private bool _paid;

    public string TitleKey { get; set; } = "";
    public string ContentKey { get; set; } = "";
    public string BtnKey { get; set; } = "";
    public int TokenId { get; set; }
    public OperationData TokenCount { get; set; } = OperationData.Zero;
    public CurrencyObtainPass Pass { get; set; }

    /// <summary>Further rewards, which the caller has granted itself.</summary>
    public DropResult? DropResults { get; set; }

    public override void OnDropped() => Pay();

    public void Pay()
    {
        if (!_paid)
        {
            _paid = true;
            CoinProxy.GetInstance().Gain(TokenId, TokenCount, Pass);
        }
    }
}
