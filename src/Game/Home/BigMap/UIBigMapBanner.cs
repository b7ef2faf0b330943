namespace Game.Home;

/// <summary>The banner of one mode. It shows its picture, name and lock by itself; its entry fills in times, rank and rewards.</summary>
public sealed class UIBigMapBanner : Widget
{
    private BigMapRow _row = null!;
    private bool _hasReward;

    public enum TrendStatus
    {
        Hide,
        Rise,
        Fall,
    }

    /// <summary>The row in the upper corner for what else an entry has to show: cards of its rewards, the head of a lord.</summary>
    public Widget Extras => Parts.Extras;

    public RedpointNode Redpoint => Parts.Redpoint;

    /// <summary>
    /// Whether the lines about time and standing are there before the mode unlocks. What unlocks it is the subtitle then, by the entry.
    /// </summary>
    public bool ShowsInfoWhileLocked { get; set; }

    /// <summary>False while nothing is planned that could be entered.</summary>
    public bool HasWayIn
    {
        get;
        set
        {
            field = value;
            ShowButtons(SystemManagement.IsSystemOpen(_row.SystemID));
        }
    } = true;

    private UIBigMapBannerComponents Parts => field ??= UIBigMapBannerComponents.Bind(this);

    public void Init(BigMapRow row, Action enter)
    {
        _row = row;
        Name = row.ID;
        Parts.Sky.Show($"land{row.Land}-0-sky");
        Parts.Town.Show($"land{row.Land}-2-mid");
        Parts.Road.Show($"land{row.Land}-4-road");
        Parts.Scene.Show(row.Scene);
        Parts.Host.Figure = row.Figure;
        Parts.MainTitle.Key = row.Key;
        Parts.SubTitle.Key = row.LineKey;
        Parts.Picture.Clicked.Add(() => OnClick(enter));
        Parts.Enter.Clicked.Add(() => OnClick(enter));
        Parts.Reward.Clicked.Add(() => OnClick(enter));
    }

    public void ShowLock()
    {
        var isUnlocked = SystemManagement.IsSystemOpen(_row.SystemID);
        Parts.Mask.Active = !isUnlocked;
        ShowButtons(isUnlocked);
        Parts.Info.Active = isUnlocked || ShowsInfoWhileLocked;
        Parts.Host.Active = isUnlocked;
        Parts.LockText.Active = !ShowsInfoWhileLocked;
        Parts.LockText.Key = TableDatas.GetSystemUnlockTipsKey(_row.SystemID);
    }

    /// <summary>Translated texts in place of those of the row; a null line leaves the row's.</summary>
    public void ShowTitles(string title, string? line)
    {
        Parts.MainTitle.Text = title;
        Parts.SubTitle.Text = line ?? Localization.Format(_row.LineKey);
    }

    /// <summary>The first line, mostly about time, such as "Ends in" and "2d 4h"; a null key hides it.</summary>
    public void ShowOpen(string? key, string value = "", string icon = "icon-clock")
    {
        Parts.AreaOpen.Active = key != null;
        Parts.Open.Key = key;
        Parts.OpenValue.Text = value;
        Parts.OpenIcon.Show(icon);
    }

    /// <summary>The line about the player's standing; a null key hides it.</summary>
    public void ShowRank(string? key, string value = "", string? icon = null)
    {
        Parts.AreaRank.Active = key != null;
        Parts.Rank.Key = key;
        Parts.RankValue.Text = value;
        Parts.RankIcon.Show(icon ?? "icon-ft-ranks");
    }

    /// <summary>The badge and the name of the league that the player is in; without an icon it is hidden.</summary>
    public void ShowZone(string? icon, string? key = null)
    {
        Parts.AreaRankIcon.Active = icon != null;
        Parts.ZoneIcon.Show(icon);
        Parts.ZoneName.Key = key;
    }

    /// <summary>Offers a reward in place of the way in.</summary>
    public void ShowReward(bool isWaiting)
    {
        _hasReward = Parts.RewardDot.ActiveValue = isWaiting;
        ShowButtons(SystemManagement.IsSystemOpen(_row.SystemID));
    }

    public void SetTrendStatus(TrendStatus status)
    {
        Parts.RankUp.Active = status == TrendStatus.Rise;
        Parts.RankDown.Active = status == TrendStatus.Fall;
    }

    private void ShowButtons(bool isUnlocked) =>
        (Parts.Enter.Active, Parts.Reward.Active) = (isUnlocked && !_hasReward && HasWayIn, isUnlocked && _hasReward);

    private void OnClick(Action enter)
    {
        if (SystemManagement.IsSystemOpen(_row.SystemID))
        {
            enter();
            return;
        }

        Parts.Padlock.Refuse();
        UICommonTools.ShowUnlockTips(_row.SystemID);
    }
}
