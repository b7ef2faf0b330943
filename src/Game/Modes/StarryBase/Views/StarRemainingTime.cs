namespace Game.Modes.StarryBase;

/// <summary>Counts down until a star has yielded all that it can, and hides itself then.</summary>
public sealed class StarRemainingTime : Column
{
    private const float LeastFill = 0.04f;

    private StarryBasePlayerInfoModel? _holder;

    public bool IsRunning => SecondsLeft > 0;

    private StarRemainingTimeComponents Parts => field ??= StarRemainingTimeComponents.Bind(this);

    private int FullTime => _holder == null ? 0 : StarryBaseSystem.GetInstance().GetStarTableData(_holder.StarID)?.occupationTime_Max ?? 0;

    private int SecondsLeft => _holder == null ? 0 : FullTime - StarryBasePlayerInfoModelHelper.GetOccupyTime(_holder, activeOut: false);

    public void Start(StarryBasePlayerInfoModel? holder)
    {
        _holder = holder;
        Active = IsRunning;
        Parts.Clock.CountDown(() => SecondsLeft, TimeHelper.GetHaveHourTimeFormat, onEnd: () => Active = false);
    }

    protected override void Tick(float seconds) => Parts.Bar.Value = Math.Clamp(SecondsLeft / (float)Math.Max(1, FullTime), LeastFill, 1);
}
