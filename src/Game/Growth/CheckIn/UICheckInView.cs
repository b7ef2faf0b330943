/*
 * Shows the check-in gifts and, when the model names a day that the store accepts, grants it in
 * OnOpenFunction. The result stays in _received and the day in _receivingDay, which decides which
 * card counts as today and which are ticked off. ShowDays runs first with the day still marked as
 * today, and again after the tick delay, when _receivingDay is back at 0.
 */
namespace Game.Growth;

/// <summary>The seven days side by side. The day on offer is granted as the screen opens, and ticked off a moment later.</summary>
public sealed class UICheckInView : UIBaseView<UICheckInComponents, UICheckInModel>
{
    private const long FlyMilliseconds = 600;
    private const long TickMilliseconds = 3000;
    private const long BumpMilliseconds = 1000;
    private const int MostFlyingIcons = 5;

    private int _receivingDay;
    private DropResult? _received;

    protected override UICheckInModel DefaultModel => new();

    private static CheckInProxy Store => CheckInProxy.GetInstance();

    public override UIModel CreateSample()
    {
        // Two received days make day 3 the next one, which Receive demands before it grants
        // anything.
        Store.Data.ReceivedDays = 2;
        return new UICheckInModel(3) { ignorePopupQueue = true };
    }

    protected override void OnOpenFunction()
    {
        _received = Store.Receive(Model.ReceivingDay);
        // 0 stands for no day: if the store refused, the effects and the later tick are skipped.
        _receivingDay = _received != null ? Model.ReceivingDay : 0;
        ShowDays();
        Ui.Days.Parent.Cascade();
        if (_receivingDay == 0)
        {
            return;
        }

        var isLast = _receivingDay == CheckInProxy.Days;
        // Days 1 to 6 lie in the list at index 0 to 5, while day 7 has a card of its own.
        var card = isLast ? Ui.LastGift : Ui.Days[_receivingDay - 1].Gift;
        Ui.Confetti.Play();
        UIManager.GetInstance().PlayOneShot("collect");
        if (isLast)
        {
            // A new hero makes an entrance of his own.
            if (card.Item!.Type != DropContentItemType.Role)
            {
                UICommonTools.ShowRewards(_received!);
            }
        }
        else
        {
            OpenScope.After(FlyMilliseconds, () => card.Fly(Math.Min(MostFlyingIcons, card.Item!.Count32)));
        }

        OpenScope.After(TickMilliseconds, () =>
        {
            // Receive has already raised ReceivedDays, so clearing the day is all it takes to turn
            // the card from today into claimed.
            _receivingDay = 0;
            ShowDays();
            OpenScope.After(BumpMilliseconds, () => card.Bump());
        });
    }

    protected override void RefreshLocalizationFunction() => ShowDays();

    private void ShowDays()
    {
        // The first six rows fill the cards in table order, so day N must be row N for
        // OnOpenFunction to pick the right card by index.
        Ui.Days.Show([.. Rows<CheckInRow>.All.Take(CheckInProxy.Days - 1)], (day, row) =>
        {
            ShowDay(row, day.Title, day.Gift, day.Today);
            day.GiftName.Text = day.Gift.Look.Name;
        });
        var last = Rows<CheckInRow>.Get(CheckInProxy.Days);
        ShowDay(last, Ui.LastTitle, Ui.LastGift, Ui.LastToday);
        if (Ui.LastGift.Item is { Type: DropContentItemType.RolePiece } pieces)
        {
            Ui.LastText.Format("role_pieces", pieces.Count, Ui.LastGift.Look.Name);
            Ui.LastFigure.ShowRole(pieces.ID);
            return;
        }

        Ui.LastText.Key = last.Text.Length > 0 ? last.Text : "签到第7天描述文字";
        Ui.LastFigure.Figure = Ui.LastGift.Look.Figure;
    }

    private void ShowDay(CheckInRow row, Label title, ItemCard gift, Widget today)
    {
        title.Format("签到第几天文字", row.Day);
        // The granted day shows what was really received. Asking row.Reward again after the grant
        // could answer differently, since a hero's reward depends on whether he is owned.
        var reward = row.Day == Model.ReceivingDay && _received != null ? _received.Items[0] : row.Reward;
        gift.Show(row.LookOf(reward), reward);
        gift.Count.Active = row.Type == UICheckInType.Currency || reward.Type == DropContentItemType.RolePiece;
        // Just after day 3 is granted, days 1 and 2 are claimed and day 3 is today; once
        // _receivingDay is 0, all three are claimed.
        gift.IsClaimed = row.Day <= Store.ReceivedDays && row.Day != _receivingDay;
        today.Active = row.Day == _receivingDay;
    }
}
