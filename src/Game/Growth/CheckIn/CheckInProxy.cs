namespace Game.Growth;

/// <summary>Seven gifts for a new player: the first at the unlock, the next on each further day on which the game runs.</summary>
public sealed class CheckInProxy : ArchiveStore<CheckInProxy, RTSCheckIn>
{
    public const int Days = 7;

    private const int Offered = 1;
    private const int Granted = 2;

    private bool _hasCountedToday;

    public int ReceivedDays => Data.ReceivedDays;

    /// <summary>The clock announces a day that passed while the game was closed only in the first frame, so it is counted here.</summary>
    [GameStep(GamePhase.StartUp, 52, 4)]
    public void OpenPopup_Login()
    {
        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ => OnPastDays());
        MSG_SYSTEM_OPEN.Listen(SingletonManager.UserScope, (systemID, _) =>
        {
            if (systemID == SystemIds.CheckIn && ReceivedDays == 0)
            {
                Offer();
            }
        });
        if (Data.ReceivedState == Offered)
        {
            Offer();
        }

        if (TimeProxy.GetInstance().IsDue(TimeProxy.GetInstance().GetValidDayStamp()))
        {
            OnPastDays();
            _hasCountedToday = true;
        }
    }

    /// <summary>Grants a day and answers what it held; null unless it is the next one, so that no offer pays twice.</summary>
    public DropResult? Receive(int day)
    {
        if (day != ReceivedDays + 1 || Rows<CheckInRow>.Find(day) is not { } row)
        {
            return null;
        }

        (Data.ReceivedDays, Data.ReceivedState) = (day, Granted);
        return row.Grant();
    }

    public override void ChangeUser()
    {
        _hasCountedToday = false;
        Unload();
    }

    private void OnPastDays()
    {
        if (_hasCountedToday)
        {
            _hasCountedToday = false;
        }
        else if (ReceivedDays is > 0 and < Days)
        {
            Data.ReceivedState = Offered;
            Offer();
        }
    }

    private void Offer()
    {
        if (UIManagerExtension.MayInterrupt)
        {
            UIManager.GetInstance().Open<UICheckInView>(new UICheckInModel(ReceivedDays + 1) { onlyInPopupQueue = true });
        }
    }
}
