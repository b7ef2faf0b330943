/*
 * Draws one tab of the dock, while MainDock decides when it is chosen. Init must come first, since
 * Row is null until then; CheckSystemIsOpened follows at each opening of the main screen. The look
 * has two sources: ShowFace derives sprite, colour and lock from IsOn and IsUnlocked, and
 * ShowChosen derives width, height and scale from a share between 0 and 1 that SetOn animates.
 */
namespace Game.Home;

/// <summary>One tab of the dock: locked, resting or chosen.</summary>
public sealed class UIMain_ToggleItemView : Widget
{
    private const float DefaultWidth = 171.667f;
    private const float SelectedWidth = 192;
    private const float Duration = 0.18f;
    private const float SelectedRise = 28;
    private const float SelectedScale = 1.2f;
    private const float IconHop = 12;
    private const float HopSeconds = 0.28f;

    /// <summary>
    /// The share drawn last. The next tween starts from it, so a tab switched off at 0.4 shrinks
    /// from there without a jump.
    /// </summary>
    private float _chosen;
    private Tween? _tween;

    public MainTabRow Row { get; private set; } = null!;

    public MainTab Tab => (MainTab)Row.ID;

    public bool IsOn { get; private set; }

    public bool IsUnlocked { get; private set; }

    public RedpointNode Redpoint => Parts.Redpoint;

    public Button Button => Parts.Face;

    public CoinFlying Coins => Parts.Icon.GetOrAdd<CoinFlying>();

    public IconFlying Icons => Parts.Icon.GetOrAdd<IconFlying>();

    private UIMain_ToggleItemComponents Parts => field ??= UIMain_ToggleItemComponents.Bind(this);

    public void Init(MainTabRow row)
    {
        Row = row;
        Name = $"Tab{Tab}";
        Parts.Icon.Show(row.Icon);
        Parts.Title.Key = row.Key;
        ShowChosen(0);
    }

    /// <summary>Shows the lock as it stands, and lifts it with a flourish if the tab unlocks while the owner lives.</summary>
    public void CheckSystemIsOpened(Scope owner)
    {
        SetUnlockStatus(SystemManagement.IsSystemOpen(Row.SystemID));
        if (!IsUnlocked)
        {
            SystemManagement.WhenOpen(Row.SystemID, owner, Unlock);
        }
    }

    public void SetOn(bool isOn)
    {
        IsOn = isOn;
        ShowFace();
        _tween?.Kill();
        _tween = Tween.Value(_chosen, isOn ? 1 : 0, Duration, ShowChosen).WithEase(Ease.OutCubic).WithTarget(this).Unscaled();
        if (isOn)
        {
            // Completes what still runs on the icon, such as an earlier hop, so that the new hop
            // doesn't compete with it for the position.
            Parts.Icon.KillTweens(complete: true);
            Tween.Value(0, 1, HopSeconds, ShowHop).WithEase(Ease.Linear).WithTarget(Parts.Icon).Unscaled();
        }
    }

    /// <summary>
    /// A locked tab gets null in place of its red point, whatever its features report.
    /// </summary>
    public void UpdateRedpoint() => Redpoint.Show(IsUnlocked ? MainTabRedpoints.GetInstance().PointOf(Tab) : null);

    public void RefuseLocked()
    {
        Parts.LockPart.Refuse();
        UICommonTools.ShowUnlockTips(Row.SystemID);
    }

    private void SetUnlockStatus(bool isUnlocked)
    {
        IsUnlocked = isUnlocked;
        ShowFace();
    }

    private void Unlock()
    {
        SetUnlockStatus(true);
        // The unlocked state is set in any case; only the flourish is skipped while the tab is out
        // of view.
        if (ActiveInTree)
        {
            Parts.Icon.PopIn(from: 0.3f);
            Parts.Burst.Play();
        }
    }

    private void ShowFace()
    {
        // A locked tab can still be chosen through MainDock.SwitchToggleOn; while it is on, it
        // looks like an unlocked one.
        var isDark = !IsUnlocked && !IsOn;
        Parts.Face.Show(IsOn ? "ui-tab-on" : "ui-tab-off");
        Parts.Face.Color = isDark ? Theme.ColorOf("tab-locked") : Color.White;
        Parts.Icon.Color = Parts.Title.Color = Parts.Face.Color;
        Parts.LockPart.Active = isDark;
    }

    /// <summary>
    /// Half a sine wave: the offset is 0 at both ends and reaches -12 at share 0.5.
    /// </summary>
    private void ShowHop(float share) => Parts.Icon.LocalPosition = new Vector2(0, -IconHop * MathF.Sin(share * MathF.PI));

    /// <summary>
    /// At share 0.5 the tab grows by about 181.8, its face sits at 14 and its look is scaled by
    /// 1.1.
    /// </summary>
    private void ShowChosen(float share)
    {
        _chosen = share;
        Grow = float.Lerp(DefaultWidth, SelectedWidth, share);
        Parts.Face.Top = SelectedRise * (1 - share);
        Parts.Look.SetScale(float.Lerp(1, SelectedScale, share));
    }
}
