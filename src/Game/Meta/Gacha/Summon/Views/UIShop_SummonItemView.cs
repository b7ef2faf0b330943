/*
 * Draws one summon machine from a SummonKind and turns taps on it into summons, video offers or
 * popups. Show stores the kind first, because the level, prize and video steps and the click
 * handlers read it from Kind. ShowVideo can also run alone, so that a change in ad state need not
 * redraw the machine. The video path goes from OfferVideo through a posted popup request to
 * OnVideoDone, and only there is the ad summon made.
 */
using static Game.Meta.SummonSystemTableDatas;

namespace Game.Meta;

/// <summary>One capsule machine of the summon tab, with its level and its three buttons.</summary>
public sealed class UIShop_SummonItemView : Image
{
    private const int ShownPrizes = 4;

    /// <summary>
    /// The level at the last refresh, or 0 before the first one, which keeps the first display from
    /// being announced as a rise.
    /// </summary>
    private int _summonLevel;

    public SummonKind Kind { get; private set; } = SummonKind.All[0];

    private static SummonSystem Summons => SummonSystem.GetInstance();

    private UIShop_SummonItemComponents Parts => field ??= UIShop_SummonItemComponents.Bind(this);

    public void Show(SummonKind kind)
    {
        Kind = kind;
        Parts.Title.Key = kind.TitleKey;
        Parts.Machine.Show(kind.Machine);
        Parts.Sky.Color = Theme.ColorOf(kind.Colour + "-light");
        Parts.Sky.BottomColor = Theme.ColorOf(kind.Colour);
        RefreshSummonLevel();
        ShowPrizes();
        Parts.Lock.Active = !kind.IsOpen;
        Parts.LockText.Text = Localization.Format(TableDatas.GetSystemUnlockTipsKey(kind.SystemOpenID));
        Parts.Small.ShowSummon(kind.PropType, kind.Small);
        Parts.Large.ShowSummon(kind.PropType, kind.Large);
        Parts.FreeDot.ActiveValue = kind.IsOpen && Summons.IsFreeSummon(kind.PropType, kind.Large);
        ShowVideo();
    }

    /// <summary>Shows the tutorial's hand on the largest summon that the player can have now, until one is tapped.</summary>
    public void PointAtSummon()
    {
        Button[] buttons = [Parts.Large, Parts.Small, Parts.Video];
        // The array order is the preference: large, then small, then video. If none can be used
        // now, the hand falls back to the large button.
        var usable = buttons.FirstOrDefault(button => button is CostButton { IsAffordable: true } or UIVideoButton { Interactable: true });
        Parts.Hand.SetParent(usable ?? Parts.Large);
        Parts.Hand.Active = true;
    }

    public void StopPointing() => Parts.Hand.Active = false;

    public void ShowVideo()
    {
        var isUsedUp = Summons.ReachUpperlimit_SummonAd(Kind.PropType, out var left);
        // The daily limit outranks the cooldown, so a machine with no videos left shows no
        // countdown part even while its cooldown still runs.
        var isResting = Summons.SummonAdInCD(Kind.PropType, out var seconds) && !isUsedUp;
        var isOffered = Kind.IsOpen && !isUsedUp && !isResting && AdSystem.GetInstance().AdIsReady(Kind.AdID);
        Parts.Video.SetTexts(
            SummonButtons.CountText(Summons.GetSummonAdTimes(Kind.PropType)), isUsedUp ? $"<color=#FF6B6B>({left})</color>" : $"({left})");
        Parts.Video.SwitchPart(isResting);
        Parts.Video.SetInteractable(isOffered);
        Parts.Video.SetCountdown(seconds);

        // Any other summon forfeits the free first one, so nothing must lure the player away from it.
        Parts.VideoDot.ActiveValue = isOffered && !Summons.IsFreeSummon(Kind.PropType, Kind.Large);
    }

    protected override void OnBuilt()
    {
        // A refused tap gets one of two reasons: the limit is reached, or no ad can be shown for
        // now.
        Parts.Video.Refused.Add(() => UICommonTools.ShowTips(
            Summons.ReachUpperlimit_SummonAd(Kind.PropType, out _) ? "rest_today" : "暂无广告提示文字"));
        // The handlers read Kind when tapped, not when wired, so a later Show with another kind
        // needs no new wiring.
        Parts.Small.Clicked.Add(() => Summon(Kind.Small));
        Parts.Large.Clicked.Add(() => Summon(Kind.Large));
        Parts.Video.Clicked.Add(OfferVideo);
        Parts.Odds.Clicked.Add(() => UIManager.GetInstance().Open<UIShop_ChanceMsgView>(new UIShop_ChanceMsgModel(Kind.PropType)));
        Parts.Lock.Clicked.Add(() => UICommonTools.ShowUnlockTips(Kind.SystemOpenID));
    }

    private void RefreshSummonLevel()
    {
        var level = SummonSystem.LevelOf(Kind.PropType);
        Parts.LevelBar.Show(Kind.PropType);
        // Compares with the level of the last refresh: going from 3 to 5 announces one rise from 3
        // to 5, and an unchanged level announces nothing.
        if (_summonLevel > 0 && level > _summonLevel)
        {
            Parts.Upgrade.Refresh(Kind.PropType, _summonLevel, level);
        }

        _summonLevel = level;
    }

    private void ShowPrizes()
    {
        var qualities = Summons.tableDatas.GetAllQualityByLevel(Kind.PropType, SummonSystem.LevelOf(Kind.PropType));
        if (Kind.IsToy)
        {
            // With no drawable quality the maximum is 0, where Max alone would throw on an empty
            // list.
            var best = qualities.DefaultIfEmpty().Max();
            Parts.Prizes.Show([.. Rows<ToyTemplate>.All.Take(ShownPrizes).Select(toy => RewardLook.OfToy(toy.ID, best))]);
            return;
        }

        // The props are strung together in the order of the qualities and then reversed, so the
        // four shown come from the last listed quality first and reach into earlier ones only when
        // it has fewer than four.
        Parts.Prizes.Show([.. qualities
            .SelectMany(quality => PropTableDatas.GetInstance().GetAllPropByQuality(Kind.PropType, quality))
            .Reverse().Take(ShownPrizes).Select(id => new DropResultItem(DropContentItemType.Item, id, 0))]);
    }

    private void Summon(SummonType type)
    {
        // The hand goes before the summon is tried, so it disappears even when the summon is
        // refused.
        StopPointing();
        Summons.Summon(Kind.PropType, type);
    }

    private void OfferVideo()
    {
        StopPointing();

        // A full toy box would take nothing for the video.
        if (!Summons.FindRoom(Kind.PropType, SummonType.SummonTimes_AD))
        {
            return;
        }

        // The popup only receives the ad, the texts and a callback; nothing is granted until
        // OnVideoDone hears that the video was watched.
        MSG_VIDEO_OPEN_POP_VIEW_SUMMON.Post(
            new UIVideoSummonPopupModel(Kind.AdID, Localization.Format("商店界面文字key16"), OnVideoDone)
            {
                SummonPropType = Kind.PropType,
                SummonTimes = Summons.GetSummonAdTimes(Kind.PropType),
                Desc_1 = Localization.Format(
                    "商店界面文字key17", Summons.GetNextSummonAdTimes(Kind.PropType), Summons.GetMaxSummonAdTimes(Kind.PropType)),
            });
    }

    private void OnVideoDone(bool isWatched, object? userData)
    {
        // A video that was not watched to the callback's satisfaction ends here without a summon
        // and without the shelf popup.
        if (isWatched)
        {
            Summons.Summon(Kind.PropType, SummonType.SummonTimes_AD);
            ShopSystem.GetInstance().OpenPopupShelf_ADFree();
        }
    }
}
