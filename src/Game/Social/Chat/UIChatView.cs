/*
 * Shows the selected channel's messages as rows and sends typed text to the union. ChatProxy's
 * Changed and a tick each second rebuild the rows through RefreshLocalizationFunction, while
 * UpdateFunction watches the length of the list and follows its end. _end carries the length last
 * seen, and _isSending blocks the send button until the reply's callback.
 */
using Game.Union;
using Protocol;

namespace Game.Social;

/// <summary>The chat, with a tab for each channel. It keeps to the newest message unless the player has scrolled up to read.</summary>
public sealed class UIChatView : UnionView<UIChatComponents>
{
    public const int TimestampShowUpGap = 120000;

    private const float MaximizedHeight = 1500;
    private const float MinimizedHeight = 1000;
    private const float ResizeSeconds = 0.2f;
    private const float NearTheEnd = 50;

    private bool _isSending;
    private bool _isMaximized;
    private float _end;

    private static ChatProxy Chat => ChatProxy.GetInstance();

    private ChatChannel Channel => (ChatChannel)Ui.Tabs.Selected;

    private IEnumerable<ChatMsgInfo> Record => Channel switch
    {
        ChatChannel.World => Chat.Model.WorldChatRecord,
        ChatChannel.Union => Chat.UnionChatRecord,
        _ => [],
    };

    protected override void OnLoadedFunction()
    {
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
        Chat.CheckUnionChange();
        // Zero makes UpdateFunction jump to the end once the list has a length, as its test
        // becomes an offset above -50.
        _end = 0;
        Chat.Changed.Add(OpenScope, RefreshLocalizationFunction);
        OpenScope.EverySecond(RefreshNotices);
    }

    protected override void RefreshLocalizationFunction()
    {
        var shown = Record.Where(message => message.IsShown).ToList();
        Ui.Silence.Active = shown.Count == 0;
        Ui.Silence.Key = Channel == ChatChannel.Union ? "chat_empty" : "chat_no_news";
        // The first row is always given its time; a later one gets it at a gap of 120,000 ms, or
        // two minutes, from the row shown before it. Hidden messages do not count.
        Ui.Rows.Show([.. shown.Index()], (row, line) => row.Root.Refresh(
            line.Item, line.Index == 0 || line.Item.createdTime - shown[line.Index - 1].createdTime >= TimestampShowUpGap));
        UpdateSendBtn();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        var end = Ui.List.MaxOffset.Y;
        // Measured against the old end: with 800 before and 900 now, an offset of 760 moves to 900
        // and one of 700 stays.
        if (end != _end && Ui.List.Offset.Y > _end - NearTheEnd)
        {
            Ui.List.Offset = Ui.List.MaxOffset;
        }

        _end = end;
    }

    private void SelectChannel()
    {
        RefreshLocalizationFunction();
        Ui.List.Offset = Ui.List.MaxOffset;
        _end = 0;
    }

    private void Resize()
    {
        _isMaximized = !_isMaximized;
        Ui.Arrow.LocalRotation = _isMaximized ? 180 : 0;
        // The old tween goes first, or two quick presses would leave two tweens setting the
        // height.
        Ui.Panel.KillTweens();
        Ui.Panel.TweenValue(
            () => Ui.Panel.Size.Y, height => Ui.Panel.Height = height, _isMaximized ? MaximizedHeight : MinimizedHeight, ResizeSeconds);
    }

    // Only what counts down changes by itself.
    private void RefreshNotices()
    {
        if (Record.Any(message => message.chatMsgType is not (ChatMsgType.Text or ChatMsgType.NewMemberJoined) && message.IsShown))
        {
            RefreshLocalizationFunction();
        }
    }

    // Nobody else would ever read what is typed beside the union's channel.
    private void UpdateSendBtn()
    {
        Ui.Writing.Active = Channel == ChatChannel.Union;
        Ui.Send.Interactable = !_isSending && Ui.Input.Value.Trim() != "";
        Ui.Send.Key = _isSending ? "Sending" : "Send";
    }

    private void SentTextMsg()
    {
        // Submitting from the input field does not pass through the button, so the button's state
        // is checked here.
        if (!Ui.Send.Interactable)
        {
            return;
        }

        _isSending = true;
        UpdateSendBtn();
        Chat.SendUnionMsgText(Ui.Input.Value.Trim(), hasArrived =>
        {
            _isSending = false;
            if (hasArrived)
            {
                Ui.Input.Value = "";
                Ui.List.Offset = Ui.List.MaxOffset;
            }
            else
            {
                // The text stays in the field, so the player can send it again.
                UICommonTools.ShowNoAnswer();
            }

            UpdateSendBtn();
        });
    }
}
