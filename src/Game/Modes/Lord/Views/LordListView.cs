/*
 * Shared frame of the screens that list opponents; subclasses supply the texts, the free
 * refreshes, the order and what each row offers. Opening draws the model's list, and each Renewed
 * message replaces it. A tap on refresh checks the price, starts the cooldown and calls
 * RequestRefresh, whose new list is expected back through Renewed.
 */
namespace Game.Modes.Lord;

/// <summary>A list of players to fight, with the attacks that are left and a refresh that is free a few times a day.</summary>
public abstract class LordListView : UIBaseView<LordListComponents, UILordPlayerListModel>
{
    private const int CooldownConfig = 424;

    private List<SlavePlayerInfo> _players = [];
    /// <summary>
    /// Taken once per opening, so each redraw compares the rows with the same power.
    /// </summary>
    private OperationData _ownPower;
    /// <summary>
    /// On the clock of Time.RealTime. Each opening sets it to 0, which means no wait.
    /// </summary>
    private double _readyAt;

    protected static LordProxy Lord => LordProxy.GetInstance();

    protected abstract (string Title, string Hint, string Attacks) Keys { get; }

    /// <summary>What the store posts whenever it has a new list.</summary>
    protected abstract Message<List<SlavePlayerInfo>> Renewed { get; }

    protected abstract (int Left, int PerDay) FreeRefreshes { get; }

    /// <summary>What a refresh costs once no free one is left; null if none is sold.</summary>
    protected virtual (int Currency, int Amount)? RefreshPrice => null;

    public override UIModel CreateSample() => new UILordPlayerListModel([LordSamples.Player(3), LordSamples.Player(4)]);

    protected abstract void Fill(RivalRow row, SlavePlayerInfo player, OperationData ownPower);

    /// <summary>Asks for another list, and pays for it if it has a price.</summary>
    protected abstract void RequestRefresh();

    protected virtual IEnumerable<SlavePlayerInfo> Order(List<SlavePlayerInfo> players) => players;

    protected override void OnLoadedFunction()
    {
        (Ui.Panel.TitleKey, Ui.Hint.Key, Ui.AttacksTitle.Key) = Keys;
        Ui.Refresh.Clicked.Add(OnClickRefresh);
    }

    protected override void OnOpenFunction()
    {
        (_readyAt, _ownPower) = (0, Lord.TeamPower);
        Ui.Power.Text = UIHelper.FormatAmount(_ownPower);
        Ui.Players.Offset = Vector2.Zero;
        Refresh(Model.PlayerList);
        Renewed.Listen(OpenScope, Refresh);
        MSG_LORD_ADDATTACTTIMES.Listen(OpenScope, Show);
        OpenScope.EverySecond(Show);
    }

    /// <summary>
    /// Takes in a new list: it is ordered once, drawn, and only then animated, since the cascade
    /// runs over the rows that Show has put up.
    /// </summary>
    private void Refresh(List<SlavePlayerInfo> players)
    {
        _players = [.. Order(players)];
        Ui.Empty.Active = players.Count == 0;
        Show();
        UIMotion.Cascade(Ui.Players.ShownRows.Select(row => row.Root));
    }

    /// <summary>
    /// Runs every second for the countdowns, so it must not start the row animation. ShowPlayer
    /// comes before Fill, which lets a subclass overwrite what the common part wrote.
    /// </summary>
    private void Show()
    {
        var most = LordProxy.GetMaxAttackCount();
        Ui.Players.Show(_players, (LordListComponents.Line line, SlavePlayerInfo player) =>
        {
            line.Row.ShowPlayer(player, _ownPower);
            Fill(line.Row, player, _ownPower);
        });
        // CanAttackCount is subtracted from the maximum: with 10 at most and a count of 3, the
        // text is 7/10.
        Ui.Attacks.Text = $"{most - Lord.CanAttackCount()}/{most}";
        // No text without a running countdown; a time already past is held at 0.
        Ui.NextAttack.Text = Lord.SecondsToNextAttack is { } seconds ? TimeHelper.GeneralTimeFormat_3Parts(Math.Max(0, seconds)) : "";
        ShowRefresh();
    }

    private void ShowRefresh()
    {
        var (left, perDay) = FreeRefreshes;
        // Rounded up, so that 0.2 seconds left still count as 1 and the button does not wake
        // early.
        var cooldown = (long)Math.Ceiling(_readyAt - Time.RealTime);
        // Having no refresh left for the day outranks the cooldown as the reason to rest.
        Ui.Refresh.RestsFor(
            left <= 0 && RefreshPrice == null ? "rest_today" : cooldown > 0 ? "rest_wait" : null, TimeHelper.FormatDuration(cooldown));
        Ui.RefreshTime.Text = TimeHelper.FormatDuration(cooldown, "");
        if (left <= 0 && RefreshPrice is var (currency, price))
        {
            Ui.Refresh.Show(currency, price);
        }
        else
        {
            Ui.Refresh.ShowText(left > 0 ? $"({left}/{perDay})" : "");
        }
    }

    private void OnClickRefresh()
    {
        // Checked before the cooldown starts, so a player who lacks the currency does not have to
        // wait as well.
        if (FreeRefreshes.Left <= 0 && RefreshPrice is var (currency, amount) && !CoinProxy.GetInstance().CanAfford(currency, amount))
        {
            UILackView.Show(currency);
            return;
        }

        // The wait starts with the tap, not with the answer, which keeps a second tap from sending
        // another request meanwhile.
        _readyAt = Time.RealTime + BaseConfig.Int(CooldownConfig);
        ShowRefresh();
        RequestRefresh();
    }
}
