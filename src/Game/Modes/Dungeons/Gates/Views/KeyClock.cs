namespace Game.Modes.Dungeons;

/// <summary>Counts down to midnight, when the free keys come back.</summary>
public sealed class KeyClock : Label
{
    private int _shown;

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        var left = TimeHelper.SecondsPerDay - TimeHelper.GetTotalSecondsOfToday();
        if (left != _shown)
        {
            _shown = left;
            this.Format("副本界面文字key02", TimeHelper.FormatTime(TimeFomatTypeEnum.NO_MINUTE, left));
        }
    }
}
