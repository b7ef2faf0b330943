/*
 * Shows the union's square and leads to its other screens. OnLoadedFunction wires the doors and
 * red dots; OnOpened subscribes to chat and boss news and starts a one-second beat. The beat and
 * the boss messages end in ShowWhatTimeChanges, which redraws the gift door and the boss, while
 * ShowLastWords redraws the chat line. RefreshLocalizationFunction draws the rest and calls those
 * two as well.
 */
namespace Game.Union;

/// <summary>The union's square: its flag, some of its members, the boss of the day, and the ways to everything else.</summary>
public sealed class UIUnionMainView : UnionView<UIUnionMainComponents>
{
    private const int ShownMembers = 5;

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    private static ChatProxy Chat => ChatProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Head.Clicked.Add(OpenInfo);
        Ui.Members.Clicked.Add(OpenInfo);
        Ui.Tech.Clicked.Add(() => Views.Open<UIUnionTechView>());
        Ui.Shop.Clicked.Add(() => Views.Open<UIUnionShopView>());
        Ui.Pvp.Clicked.Add(() => UICommonTools.ShowTips("联盟本地化key69"));
        Ui.Chat.Clicked.Add(Chat.OpenChatView);
        Ui.Gift.Clicked.Add(() => Union.OpenGiftShelf());
        // The boss state is read in the callback, so the view opens by the state after the answer,
        // not by that at the tap.
        Ui.Boss.Clicked.Add(() => Bosses.AskBossInfo(() => UIUnionBossView.Show(Bosses.IsEnterBossState())));
        Ui.MembersDot.Watch(() => Union.IsOfficer && Union.ApplyForRed);
        Ui.BossDot.Watch(Bosses.RedPoint);
        Ui.ChatDot.Watch(Chat.CheckShowRed);
        Ui.TechDot.Watch(UnionTechProxy.GetInstance().HasNews);
    }

    protected override void OnOpened()
    {
        Chat.Follow(OpenScope);
        Chat.Changed.Add(OpenScope, ShowLastWords);
        MSG_ACTIVITY_UNION_LimitBossState.Listen(OpenScope, ShowWhatTimeChanges);
        MSG_ACTIVITY_UNION_LimitBossSign.Listen(OpenScope, ShowWhatTimeChanges);
        OpenScope.EverySecond(ShowWhatTimeChanges);
        Ui.Doors.Cascade();
        // ShowWhatTimeChanges fills neither shields nor words without this data.
        if (Bosses.UnionBossData == null)
        {
            Bosses.ReqBossInfo(_ => ShowWhatTimeChanges());
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Banner.Show(Union.baseInfo, withId: false);
        Ui.Crowd.Show(
            [.. Union.playerList.Take(ShownMembers)], static (place, member) => place.Root.Show(member.Look(), withVipBadge: false));
        Ui.Notice.Text = UnionTableDatas.NoticeOf(Union.baseInfo);
        Ui.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        ShowLastWords();
        ShowWhatTimeChanges();
    }

    /// <summary>
    /// The screen draws from Union.playerList, so it opens only after the request calls back with
    /// true.
    /// </summary>
    private static void OpenInfo() => Union.ReqUnionPlayerList(UnionApi.MaskedLook, isKnown =>
    {
        if (isKnown)
        {
            Views.Open<UIUnionInfoView>();
        }
    });

    private void ShowWhatTimeChanges()
    {
        Ui.Gift.Active = ShopSystem.GetInstance().CheckShopShelfCouldDisplayOrNot(ShopSystem.PopupShelfID_Union);
        var isLimitBoss = Bosses.IsEnterBossState();
        var boss = isLimitBoss ? UnionTableDatas.LimitBossInfoTable : Bosses.GetCurrentBossInfoTable();
        Ui.BossState.Active = Ui.Shields.Active = boss != null;
        Ui.BossFigure.Figure = boss?.Mod ?? "";
        // A boss whose data is still missing already shows its figure, but its shields and words
        // wait for the answer.
        if (boss == null || Bosses.UnionBossData is not { } data)
        {
            return;
        }

        Ui.Shields.Show(boss, isLimitBoss ? data.LimitShield : data.Shield);
        // The limit boss has a countdown, which needs the redraw each second; otherwise the shield
        // decides, and at 0 the boss counts as beaten.
        Ui.BossWords.Text = isLimitBoss ? TimeHelper.GeneralTimeFormat_3Parts(Bosses.LimitSecondsLeft)
            : Localization.Format(data.Shield > 0 ? "工会Bosskey11" : "union_boss_beaten");
    }

    /// <summary>
    /// The search runs from the end of the record and passes over messages that are not shown; if
    /// none is left, the line reads chat_empty.
    /// </summary>
    private void ShowLastWords() => Ui.LastWords.Text = Chat.UnionChatRecord.FindLast(message => message.IsShown) is { } last
        ? $"{last.Sender.DisplayName}: {last.Words}"
        : Localization.Format("chat_empty");
}
