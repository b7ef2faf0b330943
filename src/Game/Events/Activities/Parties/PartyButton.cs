namespace Game.Events.Activities;

/// <summary>A feature's way to the party of one kind; it is there only while that party runs.</summary>
public sealed class PartyButton : Widget
{
    private float _untilRefresh;

    public ActivityType Kind { get; set; }

    private PartyButtonComponents Parts => field ??= PartyButtonComponents.Bind(this);

    private ActivityBundle? Party => ActivitySystem.GetInstance().GetPlayingActivityBundle(Kind);

    /// <summary>Lets the coins of a party that runs fly to its button.</summary>
    public void Catch(int coin, int count, Vector2 from)
    {
        Refresh();
        if (Parts.Face.Active)
        {
            Parts.Emblem.GetOrAdd<CoinFlying>().StartFly(coin, from, count, flyingOnUI: true);
        }
    }

    protected override void OnBuilt() => Parts.Face.Clicked.Add(() =>
    {
        if (Party is { } party)
        {
            ActivityScreens.Open(party);
        }
    });

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if ((_untilRefresh -= seconds) <= 0)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        _untilRefresh = 1;
        Parts.Face.Active = Party != null;
        if (Party is { } party)
        {
            UIHelper.SetImage(Parts.Emblem, party.activityInfo.listBg);
            Parts.Dot.ActiveValue = ActivityScreens.HasRedpoint(party);
        }
    }
}
