namespace Game.Modes.Lord;

/// <summary>A list of players to fight, with the attacks that are left and a refresh that is free a few times a day.</summary>
/// <param name="api">Where the list comes from.</param>
/// <param name="counter">Which of the daily counters counts its refreshes.</param>
public abstract class LordListView(string api, int counter) : UIBaseView<LordListComponents>
{
    private const int CooldownConfig = 424;

    private List<SlavePlayerInfo> _players = [];
    private OperationData _ownPower;
    private long _refreshedAt;

    protected static LordProxy Lord => LordProxy.GetInstance();

    protected abstract (string Title, string Hint) Keys { get; }

    private bool SellsRefreshes => counter == LordProxy.ATTACK_REFRESH_COUNT_ID;

    protected abstract void Fill(RivalRow row, SlavePlayerInfo player, OperationData ownPower);

    protected virtual IEnumerable<SlavePlayerInfo> Order(List<SlavePlayerInfo> players) => players;

    protected override void OnLoadedFunction()
    {
        (Ui.Panel.TitleKey, Ui.Hint.Key) = Keys;
        Ui.Refresh.Clicked.Add(OnClickRefresh);
    }

    protected override void OnOpenFunction()
    {
        (_players, _refreshedAt, _ownPower) = ([], 0, Lord.Lineup.Power);
        Ui.Power.Text = UIHelper.FormatAmount(_ownPower);
        Ui.Empty.Active = false;
        OpenScope.EverySecond(Show);
        MSG_LORD_REFRESH_HELPLIST.Listen(OpenScope, () => Lord.ReqList(api, 0, Receive));
        Lord.ReqList(api, 0, Receive);
        Show();
    }

    private void Receive(List<SlavePlayerInfo> players)
    {
        _players = [.. Order(players)];
        Ui.Empty.Active = players.Count == 0;
        Show();
        UIMotion.Cascade(Ui.Players.Select(line => line.Root));
    }

    private void Show()
    {
        Ui.Players.Show(_players, (line, player) => Fill(line.Row, player, _ownPower));
        Ui.Attacks.Text = $"{Lord.AttacksLeft}/{LordProxy.MaxAttackCount}";
        Ui.NextAttack.Text = Lord.SecondsToNextAttack is { } seconds ? $"+1  {TimeHelper.FormatDuration(seconds)}" : "";

        var (left, perDay) = Lord.FreeRefreshes(counter);
        var cooldown = _refreshedAt + BaseConfig.Int(CooldownConfig) - TimeHelper.GetTimeStamp();
        Ui.Refresh.Interactable = cooldown <= 0 && (left > 0 || SellsRefreshes);
        if (cooldown > 0)
        {
            Ui.Refresh.ShowText(TimeHelper.FormatDuration(cooldown));
        }
        else if (left > 0 || !SellsRefreshes)
        {
            Ui.Refresh.ShowText($"({left}/{perDay})");
        }
        else
        {
            Ui.Refresh.Show(Lord.GetAttackRefreshCost().Currency, Lord.GetAttackRefreshCost().Amount);
        }
    }

    private void OnClickRefresh()
    {
        var (isFree, (currency, price)) = (Lord.FreeRefreshes(counter).Left > 0, Lord.GetAttackRefreshCost());
        if (!isFree && !CoinProxy.GetInstance().CanAfford(currency, price))
        {
            UILackView.Show(currency);
            return;
        }

        _refreshedAt = TimeHelper.GetTimeStamp();
        Lord.ReqList(api, isFree ? 1 : 2, players =>
        {
            if (!isFree)
            {
                CoinProxy.GetInstance().TrySpend(currency, price, CurrencyObtainPass.领主);
            }

            Lord.AddRefreshCount(counter);
            Receive(players);
        });
    }
}
