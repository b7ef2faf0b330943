/*
 * Shows the record of the selected channel and sends what the player types to the union.
 * Chat.Changed leads to ShowNews, which rebuilds the rows through RefreshLocalizationFunction; a
 * timer does the same each second while notices are shown. UpdateFunction watches the length of
 * the list and follows its end. The fields _end and _glide carry that scrolling from one update to
 * the next, and setting _end to 0 asks for a jump to the newest message.
 */
namespace Game.Union;

/// <summary>The chat, with a tab for each channel. It keeps to the newest message unless the player has scrolled up to read.</summary>
public sealed class UIChatView : UnionView<UIChatComponents>
{
    /// <summary>
    /// In milliseconds, so two minutes: a row shows its time when at least this much lies between
    /// it and the row before.
    /// </summary>
    public const int TimestampShowUpGap = 120000;

    private const float MaximizedHeight = 1500;
    private const float MinimizedHeight = 1000;
    private const float ResizeSeconds = 0.2f;
    /// <summary>
    /// How far from the end the list may be and still count as being at the newest message.
    /// </summary>
    private const float NearTheEnd = 50;
    private const float ScrollSeconds = 0.2f;

    /// <summary>
    /// True from sending until the answer; the send button rests meanwhile, so only one text is
    /// under way at a time.
    /// </summary>
    private bool _isSending;
    private bool _isMaximized;
    /// <summary>
    /// The largest offset at the last update, or 0 to jump to the end at the next one.
    /// </summary>
    private float _end;
    private Tween? _glide;

    private static ChatProxy Chat => ChatProxy.GetInstance();

    private ChatChannel Channel => (ChatChannel)Ui.Tabs.Selected;

    private IEnumerable<ChatMsgInfo> Record => Channel switch
    {
        ChatChannel.World => Chat.Model.WorldChatRecord,
        ChatChannel.Union => Chat.UnionChatRecord,
        _ => [],
    };

    public override UIModel? CreateSample()
    {
        base.CreateSample();
        var (now, friend) = (TimeHelper.GetTimeStamp_UTC(), new HeadInfo { NickName = Longest.NickName, HeadIconId = "1002" });
        // UnionTechUpgrade has to stay last, because the last message is the one joined with the
        // sample research below.
        ChatMsgType[] kinds =
        [
            ChatMsgType.NewMemberJoined, ChatMsgType.Text, ChatMsgType.GiftPackPurchased,
            ChatMsgType.PromptToUnlockLimitedTimeBoss, ChatMsgType.LimitedTimeBossUnlocked, ChatMsgType.UnionTechUpgrade,
        ];
        // The messages lie one second apart, the first six seconds ago and the last one second
        // ago, so only the first row shows a time.
        var messages = kinds.Select((kind, place) => new UnionChatMsgInfo
        {
            id = $"sample-{place}",
            uid = "7",
            sentPlayerInfo = friend,
            unionId = Union.baseInfo.Id,
            createdTime = (now - kinds.Length + place) * TimeHelper.MillisecondsPerSecond,
            chatMsgType = kind,
            msgText = "Who is up for pancakes?",
        }).ToList();
        var research = new UnionHelpItem { TechId = 10101, EndTime = now + 7200, HelpTimes = ["8"] };
        Chat.Model.UpdateUnionChatRecord([.. messages[..^1], new UnionTechUpgradeInfo(messages[^1], research)]);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        // Selected before the handler is added, so that SelectChannel does not run during loading.
        Ui.Tabs.Select((int)ChatChannel.Union);
        Ui.Tabs.Changed.Add(_ => SelectChannel());
        Ui.UnionDot.Watch(Chat.CheckShowRed);
        Ui.Input.Changed.Add(_ => UpdateSendBtn());
        Ui.Input.Submitted.Add(_ => SentTextMsg());
        Ui.Send.Clicked.Add(SentTextMsg);
        Ui.Resize.Clicked.Add(Resize);
    }

    protected override void OnOpened()
    {
        // Messages of a former union go before the view starts listening.
        Chat.CheckUnionChange();
        _end = 0;
        Chat.Changed.Add(OpenScope, ShowNews);
        OpenScope.EverySecond(RefreshNotices);
    }

    protected override void RefreshLocalizationFunction()
    {
        // Filtered first, so that the gap for the time is measured to the row actually shown above
        // and not to a hidden message.
        var shown = Record.Where(message => message.IsShown).ToList();
        Ui.Silence.Active = shown.Count == 0;
        Ui.Silence.Key = Channel == ChatChannel.Union ? "chat_empty" : "chat_no_news";
        // With messages at 0, 90 and 210 seconds, the first shows its time for being first, the
        // second does not, and the third does because its gap is exactly 120 seconds.
        Ui.Rows.Show([.. shown.Index()], (row, line) => row.Root.Refresh(
            line.Item, line.Index == 0 || line.Item.createdTime - shown[line.Index - 1].createdTime >= TimestampShowUpGap));
        UpdateSendBtn();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        var end = Ui.List.MaxOffset.Y;
        if (_end == 0)
        {
            Ui.List.Offset = Ui.List.MaxOffset;
        }
        else if (end != _end && (Ui.List.Offset.Y > _end - NearTheEnd || _glide is { IsPlaying: true }))
        {
            _glide = Ui.List.GlideTo(Ui.List.MaxOffset, ScrollSeconds);
        }

        _end = end;
    }

    private void ShowNews()
    {
        var known = Ui.Rows.Count;
        RefreshLocalizationFunction();
        // The sound plays only when rows have been added; changed or vanished rows stay silent.
        if (Ui.Rows.Count > known)
        {
            UIManager.GetInstance().PlayOneShot("chat-pop");
        }
    }

    private void SelectChannel()
    {
        RefreshLocalizationFunction();
        Ui.List.Offset = Ui.List.MaxOffset;
        // Makes the next update jump to the end again, in case the length of the new channel's
        // list is only known by then.
        _end = 0;
    }

    private void Resize()
    {
        _isMaximized = !_isMaximized;
        Ui.Arrow.LocalRotation = _isMaximized ? 180 : 0;
        // Stops a resize still running, so that two tweens do not pull at the height; the new one
        // starts from the height reached.
        Ui.Panel.KillTweens();
        Ui.Panel.TweenValue(
            panel => panel.Size.Y,
            (panel, height) => panel.Height = height,
            _isMaximized ? MaximizedHeight : MinimizedHeight,
            ResizeSeconds);
    }

    // Only what counts down changes by itself.
    private void RefreshNotices()
    {
        // Skips the rebuild each second when the channel shows nothing but texts and joining
        // notices.
        if (Record.Any(message => message.chatMsgType is not (ChatMsgType.Text or ChatMsgType.NewMemberJoined) && message.IsShown))
        {
            RefreshLocalizationFunction();
        }
    }

    // Nobody else would ever read what is typed beside the union's channel.
    private void UpdateSendBtn()
    {
        Ui.Writing.Active = Channel == ChatChannel.Union;
        // Sending comes before the check for empty text, because the field is already cleared
        // while the message is under way.
        Ui.Send.RestsFor(_isSending ? "Sending" : Ui.Input.Value.Trim() == "" ? "rest_write" : null);
        Ui.Send.Key = _isSending ? "Sending" : "Send";
    }

    private void SentTextMsg()
    {
        // Submitting from the input field does not go through the button, so the button's state is
        // checked here: empty text or a message under way stops it.
        if (!Ui.Send.Interactable)
        {
            return;
        }

        var text = Ui.Input.Value.Trim();
        // Set before the field is cleared, since the field's Changed handler draws the button from
        // this flag.
        _isSending = true;
        Ui.Input.Value = "";
        Chat.SendUnionMsgText(text, hasArrived =>
        {
            _isSending = false;
            if (hasArrived)
            {
                // The player's own message brings the list to the end even if they had scrolled
                // up.
                Ui.List.Offset = Ui.List.MaxOffset;
            }
            else
            {
                // What the player has typed meanwhile goes on from there.
                Ui.Input.Value = text + Ui.Input.Value;
                // Somebody no longer in the union is not told of a missing answer; after
                // PARAMETER_ERROR, ChatProxy has already shown the refusal.
                if (Union.IsInUnion)
                {
                    UICommonTools.ShowNoAnswer();
                }
            }

            UpdateSendBtn();
        });
    }
}
