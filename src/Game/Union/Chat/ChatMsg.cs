/*
 * Fills one row of the chat from a message. Refresh sets the parts that all kinds of message
 * share, then hands over to ShowHelp for a request that carries its standing, or to ShowBossNotice
 * for the other kinds that ask for something; plain text and joining notices stop after the shared
 * parts. What the button does is set by whichever of the two methods runs.
 */
namespace Game.Union;

/// <summary>The row of one chat message: a speech bubble, with a bar and a button where the message asks for something.</summary>
public sealed class ChatMsg : Column
{
    private ChatMsgComponents Parts => field ??= ChatMsgComponents.Bind(this);

    public void Refresh(ChatMsgInfo message, bool withTime)
    {
        Parts.Time.Active = withTime;
        Parts.Time.Text = withTime ? TimeHelper.GetLocalChatTimeDisplay(message.createdTime) : "";
        // The player's own joining notice is laid out like somebody else's message, at the start
        // side and in the white bubble.
        var isOwn = message.IsOwn && message.chatMsgType != ChatMsgType.NewMemberJoined;
        (Parts.Head.Active, Parts.OwnHead.Active) = (!isOwn, isOwn);
        (isOwn ? Parts.OwnHead : Parts.Head).Show(message.Sender);
        Parts.Head.ShowsPlayer(RankType.STAGE, message.uid);
        Parts.Who.Justify = isOwn ? Align.End : Align.Start;
        Parts.PlayerName.Show(message.Sender);
        UICommonTools.LoadTitleFrame(Parts.TitleFrame, message.sentPlayerInfo.TitleFrameId);
        UIHelper.SetImage(Parts.Job, UnionTableDatas.GetJobIcon(message.unionJob));
        Parts.Bubble.Color = Theme.ColorOf(isOwn ? "fine-light" : "white");
        Parts.Words.Text = message.Words;
        Parts.Request.Active = message.chatMsgType is not (ChatMsgType.Text or ChatMsgType.NewMemberJoined);
        Parts.Tip.Active = message.chatMsgType == ChatMsgType.GiftPackPurchased;
        // Switched on again at each refresh, because ShowBossNotice may have hidden the button for
        // the message this row held before.
        Parts.Interact.Active = true;
        Parts.Bar.Active = message.chatMsgType == ChatMsgType.UnionTechUpgrade;
        Parts.TimeLeft.Active = !Parts.Bar.Active;
        if (message is UnionTechUpgradeInfo help)
        {
            ShowHelp(help);
        }
        else if (Parts.Request.Active)
        {
            ShowBossNotice((UnionChatMsgInfo)message);
        }
    }

    /// <summary>
    /// Without boss data the lookup runs with id 0; if it finds no row, the icon comes from
    /// LimitBossInfoTable.
    /// </summary>
    private static string? BossIcon => (Rows<UnionBossInfoTable>.Find(
        UnionBossProxy.GetInstance().UnionBossData?.LimitBossConfigID ?? 0) ?? UnionTableDatas.LimitBossInfoTable).Icon;

    private void ShowHelp(UnionTechUpgradeInfo message)
    {
        var (helps, most, seconds) = (message.helpedPlayerList.Count, UnionTechProxy.MaxHelpCount, UnionTechProxy.HelpSkipTime);
        Parts.Picture.Show(message.Tech?.StudyIcon);
        Parts.Bar.Value = (float)helps / most;
        // Shows the time taken off so far against the most possible, in minutes: if a help were
        // worth 60 seconds and 10 were the most, three helps would read 3M/10M.
        Parts.Progress.Text = $"{helps * seconds / TimeHelper.SecondsPerMinute}M/{most * seconds / TimeHelper.SecondsPerMinute}M";
        Parts.Interact.Key = "联盟本地化key60";
        Parts.Interact.RestsFor(message.CanHelp ? null : message.IsOwn ? "union_help_own" : "union_help_given");
        // The button's centre is read at the click, so the reward starts from where the row has
        // scrolled to by then.
        Parts.Interact.Clicked.Set(() => ChatProxy.GetInstance().OnHelp(message, Parts.Interact.WorldRect.Center));
    }

    private void ShowBossNotice(UnionChatMsgInfo message)
    {
        var isPrompt = message.chatMsgType == ChatMsgType.PromptToUnlockLimitedTimeBoss;
        var isSponsor = message.chatMsgType == ChatMsgType.GiftPackPurchased;
        Parts.Picture.Show(isSponsor ? "icon-gift" : BossIcon);
        Parts.TimeLeft.Text = isPrompt ? "" : Localization.Format("联盟本地化key62", ChatProxy.GetRemainTimeStr(message.SecondsLeft));
        Parts.Interact.Key = isPrompt ? "工会Bosskey08" : isSponsor ? "联盟本地化key63" : "联盟本地化key66";
        Parts.Interact.RestsFor(null);
        // The prompt to unlock the boss shows its button to officers only; the other notices show
        // it to everybody.
        Parts.Interact.Active = !isPrompt || UnionProxy.GetInstance().IsOfficer;
        Parts.Interact.Clicked.Set(static () => UIUnionBossView.Show(limitBoss: true, needReqBossInfo: true));
    }
}
