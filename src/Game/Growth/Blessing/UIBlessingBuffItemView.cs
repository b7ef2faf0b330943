/*
 * Shows one blessing as a card: its look, the time left, its level and bonus, and the buttons that
 * collect it. Show redraws the whole card and has to come first, since it stores the type that
 * Collect and ShowLevel use; ShowTime changes only the timer and its bar. Both buttons lead to the
 * same call on the blessing system, which is handed VideoWatched.Raise as its callback.
 */
namespace Game.Growth;

/// <summary>The card of one blessing.</summary>
public sealed class UIBlessingBuffItemView : Image
{
    private static readonly (string Icon, string Frame)[] Looks =
    [
        ("icon-gold", "ui-item-legendary"),
        ("icon-fist", "ui-item-relic"),
        ("icon-at-skillpower", "ui-item-rare"),
    ];

    public int BuffType { get; private set; }

    /// <summary>Raised when a video has paid for the blessing.</summary>
    public Signal VideoWatched { get; } = new();

    private static BlessingBuffSystem Blessings => SystemsManager.GetInstance().BlessingBuffSystem;

    private UIBlessingBuffItemComponents Parts => field ??= UIBlessingBuffItemComponents.Bind(this);

    public static string IconOf(int type) => LookOf(type).Icon;

    public void Show(int type)
    {
        BuffType = type;
        var secondsLeft = BlessingBuffSystem.GetSecondsLeft(type);
        var isFree = Blessings.IsFreeCollect(type);
        Parts.Frame.Show(LookOf(type).Frame);
        Parts.Icon.Show(IconOf(type));
        Parts.Title.Text = BlessingBuffSystem.GetName(type);
        // The three states exclude each other: running while seconds are left, and at 0 either
        // free or to be had for a video.
        Parts.Shine.Active = Parts.Running.Active = secondsLeft > 0;
        Parts.Free.Active = secondsLeft == 0 && isFree;
        Parts.Watch.Active = secondsLeft == 0 && !isFree;
        Parts.Watch.Show(BlessingBuffSystem.GetAdID(type), Localization.Format("按钮 领取"));
        Parts.Dot.Show(secondsLeft == 0 ? RedpointNode.PointFor(isFree, hasVideo: true) : null);
        Parts.Duration.Format("BUFF时间描述文字", BlessingBuffSystem.BlessingBuffCD / TimeHelper.SecondsPerMinute);
        ShowLevel();
        ShowTime(secondsLeft);
    }

    public void ShowTime(long secondsLeft)
    {
        Parts.Timer.Text = TimeHelper.GeneralTimeFormat_2Parts(secondsLeft);
        // The bar is the share of the duration that is left, so half of BlessingBuffCD gives 0.5.
        // The cast comes before the division, since dividing whole numbers would give 0 for any
        // time short of the full one.
        Parts.TimeBar.Value = (float)secondsLeft / BlessingBuffSystem.BlessingBuffCD;
    }

    public void Celebrate(bool hasRisen)
    {
        Parts.Frame.Bump();
        (hasRisen ? Parts.LevelUp : Parts.Sparkle).Play();
        UIManager.GetInstance().PlayOneShot(hasRisen ? "level-up" : "heal");
    }

    protected override void OnBuilt()
    {
        Parts.Free.Clicked.Add(Collect);
        Parts.Watch.Clicked.Add(Collect);
    }

    /// <summary>
    /// Types count from 1, so type 1 takes the first look. Clamping gives type 0 the first and type
    /// 5 the third, instead of an index out of range.
    /// </summary>
    private static (string Icon, string Frame) LookOf(int type) => Looks[Math.Clamp(type, 1, Looks.Length) - 1];

    private void Collect() => Blessings.OnClickCollectButton(BuffType, VideoWatched.Raise);

    private void ShowLevel()
    {
        var saved = BlessingBuffProxy.GetInstance().GetBlessingBuffItemData(BuffType);
        Parts.Level.Format("blessing_level", saved.BuffLv);
        // Without a table row for the current level, the bonus and the experience keep what they
        // showed before.
        if (Blessings.GetTableData_CurrentLevel(BuffType) is not { } row)
        {
            return;
        }

        var isMax = Blessings.IsHitMaxLevel(BuffType);
        Parts.Bonus.Format($"BUFF说明文字10{BuffType}", row.BonusText);
        // At the top level the bar is full whatever the experience. Below it, 30 of 120 gives
        // 0.25, and Math.Max keeps an exp_upgrade of 0 from being a divisor.
        Parts.Exp.Value = isMax ? 1 : (float)saved.BuffExp / Math.Max(1, row.exp_upgrade);
        Parts.ExpText.Text = isMax ? Localization.Format("祝福广告等级max") : $"{saved.BuffExp}/{row.exp_upgrade}";
    }
}
