/*
 * Draws the season that ran when the screen opened and passes the player's claims and purchases on
 * to Pass. OnLoadedFunction wires the controls; OnOpenFunction then stores the bundle in _season,
 * which the drawing methods read from there on. Refresh redraws everything and sets the shares
 * that UpdateFunction moves the bars towards, while RefreshPerSecond renews only the time, the
 * dots and the tasks. A successful claim is followed by a Refresh, since Pass changes the record
 * but not the screen.
 */
namespace Game.Meta;

/// <summary>The screen of a season: its level, its tracks with the extra chest, and its tasks.</summary>
public abstract class SeasonPassView : UIBaseView<SeasonPassPageComponents>
{
    protected const int PrizesTab = 0;

    private const int FlyingPoints = 3;
    private const float BarSpeed = 5;
    private const int LeastVisibleScore = 3;
    private const int UnlockMilliseconds = 1000;

    private static readonly Color WeeklyColor = Theme.ColorOf("legendary");
    private static readonly Color DailyColor = Theme.ColorOf("rare");

    private PassBundle _season = null!;
    /// <summary>
    /// The share that the level bar moves towards, not the one it shows; Refresh sets it and
    /// UpdateFunction follows.
    /// </summary>
    private float _levelShare;
    private float _extraShare;
    /// <summary>
    /// True for a second after a purchase, so that the redraw each second does not hide padlocks
    /// that are still bursting.
    /// </summary>
    private bool _isUnlocking;

    protected abstract ISeasonPass Pass { get; }

    protected override long CurrentRun => Pass.SalePeriod;

    protected bool IsFull => Pass.CurPassBundle is { IsFull: true };

    protected override void OnLoadedFunction()
    {
        Ui.Board.Changed.Add(Refresh);
        Ui.Board.PreviewsRole = Preview;
        Ui.Board.PresentsNewRole = role => Preview(role, isObtained: true);
        Ui.Board.Aim = Pass.GetRewardIndex;
        Ui.Board.Rewards = Ui.Rewards;
        Ui.Chest.Clicked.Add(OpenChest);
        Ui.Tabs.Changed.Add(_ => Present());
        Ui.Role.Clicked.Add(() =>
        {
            Ui.Tabs.Select(PrizesTab);
            Ui.Board.GoToTop();
        });
    }

    protected override void OnOpenFunction()
    {
        (_season, _isUnlocking) = (Pass.CurPassBundle!, false);
        Pass.SendToBI_OpenPanel();
        Pass.LevelUp.Listen(OpenScope, Ui.LevelUp.Play);
        Pass.GotVip.Listen(OpenScope, OnGetVip);
        OpenScope.EverySecond(RefreshPerSecond);
        ShowSeason(_season.PassInfo);
        // A negative selection becomes the prizes tab; a tab chosen earlier is kept.
        Ui.Tabs.Select(Math.Max(PrizesTab, Ui.Tabs.Selected));
        // Present has to come before the bars are set: it computes the shares, and the bars then
        // start at them instead of sliding from old values.
        Present();
        (Ui.Bar.Value, Ui.ExtraBar.Value) = (_levelShare, _extraShare);
        if (Args is UIPassModel { login: true })
        {
            Preview(Pass.GetPassRole(), isObtained: false);
        }
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected override void UpdateFunction(float deltaTime)
    {
        // A frame of 0.02 s covers a tenth of the remaining way. The cap of 1 keeps a frame longer
        // than 0.2 s from overshooting.
        var share = Math.Min(BarSpeed * deltaTime, 1);
        Ui.Bar.Value += share * (_levelShare - Ui.Bar.Value);
        Ui.ExtraBar.Value += share * (_extraShare - Ui.ExtraBar.Value);
    }

    protected virtual void Refresh()
    {
        // The season can end while the screen is open; what was drawn last then stays.
        if (Pass.CurPassBundle == null)
        {
            return;
        }

        var (info, data) = (_season.PassInfo, _season.PassData);
        // With 100 points a level, a score of 250 shows 50/100; a full season shows 100/100
        // instead of a remainder.
        var score = _season.IsFull ? info.LvExp : data.passScore % info.LvExp;
        // A score of 1 or 2 is drawn as 3 so that the bar shows a trace of it, while 0 leaves it
        // empty. The text keeps the true score.
        _levelShare = (float)(score == 0 ? 0 : Math.Max(score, LeastVisibleScore)) / info.LvExp;
        // Points for the extra chest can exceed one level, so only the bar is capped; the text
        // below shows them all.
        _extraShare = Math.Min(1, (float)_season.ExtraScore / info.LvExp);
        Ui.Level.Text = $"{_season.Level}";
        Ui.Score.Text = $"{score}/{info.LvExp}";
        Ui.ExtraScore.Text = $"{_season.ExtraScore}/{info.LvExp}";
        Ui.ChestCount.Text = $"{info.ExtraChest - data.extraCount}/{info.ExtraChest}";
        Ui.Pitch.Active = !_season.IsVip;
        Ui.PrizePage.Active = Ui.Tabs.Selected <= PrizesTab;
        Ui.Tasks.Active = !Ui.PrizePage.Active;
        Ui.Board.Show(Ladder);
        RefreshPerSecond();
    }

    // The board stays as it is, so that its motions play to their end.
    private void RefreshPerSecond()
    {
        Ui.TimeLeft.Text = Localization.Format("通行证剩余时间") + PassSystem.GetTimeStr(_season.LeftTime);
        Ui.ChestDot.ActiveValue = _season.HasExtra;
        Ui.PrizesDot.ActiveValue = _season.HasReward;
        Ui.TasksDot.ActiveValue = _season.HasTask;
        Ui.Tasks.Show([.. _season.Tasks.OrderBy(TaskRow.Rank).ThenBy(task => task.type)],
            (SeasonPassPageComponents.Errand row, PassTaskTableData task) => ShowTask(row, task));
    }

    private void ShowSeason(SeasonInfo info)
    {
        Ui.Banner.Show(info.BannerUIRes);
        Ui.Emblem.Show(info.IconUIRes);
        Ui.Board.Icon = info.IconUIRes;
        Ui.Title.Key = info.NameKey;
        Ui.Host.ShowRole(Pass.GetPassRole());
        var hero = info.HeroPrize;
        Ui.PitchTitle.Format(hero.TipsKey1);
        Ui.PitchText.Format(hero.TipsKey2, hero.Num);
    }

    private void Present()
    {
        if (Pass.CurPassBundle != null)
        {
            Refresh();
            Ui.Board.Present();
            Ui.Tasks.Cascade();
        }
    }

    private PassLadder Ladder()
    {
        var ladder = _season.Ladder;
        return ladder with { Tracks = [.. ladder.Tracks.Select(WithOffer)] };
    }

    /// <summary>
    /// A track not yet owned gets a product and a way to buy it. Index 1 takes the last offer of
    /// type vip1, higher ones the last offer of any type. Last throws when nothing matches, so a
    /// track that can be bought needs such an offer.
    /// </summary>
    private PassTrack WithOffer(PassTrack track, int index) => track.IsOwned ? track : track with
    {
        Product = UIPassDetailPanel.OffersOf(_season).Last(offer => index > 1 || offer.Type == VipEnum.vip1).Product,
        Buy = OpenOffers,
    };

    private void OpenOffers()
    {
        Pass.SendToBI_ClickBtn();
        UIManager.GetInstance().Open<UIPassDetailPanel>(new UIPassDetailModel(Pass));
    }

    private void Preview(int roleID, bool isObtained)
    {
        // The hero comes with gold: who owns it has nothing left to buy for them.
        var offer = UIPassDetailPanel.OffersOf(_season).FirstOrDefault(static offer => offer.Type == VipEnum.vip1);
        UIManager.GetInstance().Open<UIPassBuyPanel>(new UIPassBuyModel(
            roleID, _season.PassInfo.FullScreenUIRes, isObtained, offer?.Product ?? "", offer == null ? null : OpenOffers)
        {
            Pieces = _season.PassInfo.HeroPrize is { Reward: PassPrize.RolePieces } prize ? prize.Num : 0,
        });
    }

    private void ShowTask(SeasonPassPageComponents.Errand row, PassTaskTableData task)
    {
        var (isWeekly, isLocked, data) = (PassBundle.IsWeekly(task), _season.IsLocked(task), _season.PassData);
        row.Root.Means((TaskRow.Rank(task), isLocked));
        var renewal = isWeekly ? data.weekTaskTimestamp : data.dayTaskTimestamp;
        row.Ribbon.Color = isWeekly ? WeeklyColor : DailyColor;
        row.Kind.Key = isWeekly ? "通行证任务类型标题文字1" : "通行证任务类型标题文字2";
        row.Renewal.Text = PassSystem.GetTimeStr(renewal - TimeHelper.GetTimeStamp());
        row.Hint.Active = isLocked;
        // A padlock that is showing stays through the unlocking second although its task is no
        // longer locked; otherwise the next redraw would cut its burst short.
        row.Padlock.Active = isLocked || (_isUnlocking && row.Padlock.Active);

        // Even when completed, a locked task leads to its feature; one without a feature keeps its padlock.
        var leads = TaskJumps.Exists(task);
        row.Row.Show(task, shownAs: isLocked && leads ? TaskStatusEnum.Processing : null, isLocked: isLocked && !leads);
        row.Row.SetWords("通行证可领取标题文字", "通行证已领取标题文字");
        row.Row.Reward.Show(new RewardLook("", _season.PassInfo.IconUIRes, isWeekly ? 5 : 3, $"{task.exp}"));
        row.Row.CollectTapped.Set(() => Collect(row.Row));
    }

    private void Collect(TaskRow row)
    {
        // The position is read and the flight started before Refresh, which sorts the tasks anew
        // and may move this one to another row.
        var start = row.Reward.Position;
        if (Pass.OnGetTask(row.Task.taskID))
        {
            Ui.Badge.GetOrAdd<IconFlying>().StartFly(start, FlyingPoints, _season.PassInfo.IconUIRes, flyingOnUI: true);
            Refresh();
        }
    }

    private void OnGetVip(VipEnum product)
    {
        Refresh();
        var tracks = _season.PassInfo.TrackTitles.Length;
        // With three track titles, vip1 unlocks track 1, vip2_1 track 2, and any other product
        // both. Track 0 is never played, as it is not bought.
        for (var track = product == VipEnum.vip2_1 ? 2 : 1; track < (product == VipEnum.vip1 ? 2 : tracks); track++)
        {
            Ui.Board.PlayUnlock(track);
        }

        // Buying vip2_1 adds only the upper track, so the weekly padlocks are left alone.
        if (product != VipEnum.vip2_1)
        {
            UnlockWeeklyTasks();
        }
    }

    private void UnlockWeeklyTasks()
    {
        _isUnlocking = true;
        // The timer belongs to the open screen; OnOpenFunction clears the flag as well, so closing
        // within the second does not carry it over.
        OpenScope.After(UnlockMilliseconds, () => _isUnlocking = false);
        foreach (var row in Ui.Tasks.ShownRows.Cast<SeasonPassPageComponents.Errand>())
        {
            if (PassBundle.IsWeekly((PassTaskTableData)row.Row.Task))
            {
                row.Padlock.BurstOff(row.Sparkle);
            }
        }
    }

    private void OpenChest()
    {
        // Null means that no chest was full, and nothing is redrawn.
        if (Pass.OnGetExtra() is { } goods)
        {
            Refresh();
            Ui.Rewards.Display(goods.Items);
        }
    }
}
