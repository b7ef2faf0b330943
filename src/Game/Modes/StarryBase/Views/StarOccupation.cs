namespace Game.Modes.StarryBase;

/// <summary>What an occupation has brought, and how long it still runs.</summary>
public sealed class StarOccupation : Column
{
    private StarOccupationComponents Parts => field ??= StarOccupationComponents.Bind(this);

    public void Show(StarryBasePlayerInfoModel holder)
    {
        Parts.Income.Format("据点主界面key16", holder.IncomeText);
        Parts.Bar.Value = (float)holder.OccupyTime / Math.Max(1, holder.OccupyTime + holder.SecondsLeft);
        Parts.Clock.Text = holder.IsComplete ? Localization.Format("据点主界面key17")
            : holder.HoldEndTime > 0 ? Localization.Format("据点弹窗key13", TimeHelper.GetHaveHourTimeFormat(holder.OccupyTime))
            : Localization.Format("据点信息界面key12", TimeHelper.GetHaveHourTimeFormat(holder.SecondsLeft));
    }
}
