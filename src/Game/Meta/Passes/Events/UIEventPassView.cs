/*
 * Fills the shared track pass screen with an event's ladder, experience text and header, all read
 * from the model. The ladder comes from the pass at each read, so it follows purchases and claims.
 */
namespace Game.Meta;

/// <summary>The three-track pass of the monster stomp or of the sheep event.</summary>
public sealed class UIEventPassView : TrackPassView
{
    private const int SampleHost = 112;

    protected override PassLadder Ladder => Model.Pass.Ladder;

    protected override string ProgressText =>
        $"{Localization.Format(CurrencyHelper.GetCurrencyNameKey(Model.Pass.ExpCurrency))} {Model.Pass.CurExp}";

    /// <summary>
    /// The view must be opened with a UIEventPassModel; another kind of argument fails at this
    /// cast.
    /// </summary>
    private UIEventPassModel Model => (UIEventPassModel)Args!;

    public override UIModel CreateSample() => new UIEventPassModel(
        EventPass.OfMonsterStomp(new RTSEventPassData { IsVip1 = true, IsVip2 = true }), SampleHost, () => TimeHelper.SecondsPerDay);

    protected override void ShowHeader(EventHeader header) =>
        header.Show("运营活动passTit", "运营活动passDesc", Model.HostRoleID, Model.SecondsLeft);
}
