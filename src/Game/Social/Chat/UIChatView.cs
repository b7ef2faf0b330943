using Game.Union;

namespace Game.Social;

/// <summary>The union's chat. It keeps to the newest message unless the player has scrolled up to read.</summary>
public sealed class UIChatView : UnionView<UIChatComponents>
{
    public const int TimestampShowUpGap = 120000;

    private const float MaximizedHeight = 1500;
    private const float MinimizedHeight = 1000;
    private const float NearTheEnd = 50;
    private const int ShownMessages = 60;

    private bool _isSending;
    private bool _isMaximized = true;
    private float _end;

    private static ChatProxy Chat => ChatProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Input.Changed.Add(_ => UpdateSendBtn());
        Ui.Input.Submitted.Add(_ => SentTextMsg());
        Ui.Send.Clicked.Add(SentTextMsg);
        Ui.Resize.Clicked.Add(() =>
        {
            _isMaximized = !_isMaximized;
            Ui.Panel.Height = _isMaximized ? MaximizedHeight : MinimizedHeight;
            Ui.Arrow.LocalRotation = _isMaximized ? 180 : 0;
        });
    }

    protected override void OnOpened()
    {
        _end = 0;
        Chat.Changed.Add(OpenScope, RefreshLocalizationFunction);
        OpenScope.EverySecond(RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        var shown = Chat.UnionChatRecord.Where(message => message.IsShown).TakeLast(ShownMessages).ToList();
        Ui.Silence.Active = shown.Count == 0;
        Ui.Rows.Show([.. shown.Index()], (row, line) => row.Root.Refresh(
            line.Item, line.Index == 0 || line.Item.createdTime - shown[line.Index - 1].createdTime >= TimestampShowUpGap));
        UpdateSendBtn();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        var end = Ui.List.MaxOffset.Y;
        if (end != _end && Ui.List.Offset.Y > _end - NearTheEnd)
        {
            Ui.List.Offset = Ui.List.MaxOffset;
        }

        _end = end;
    }

    private void UpdateSendBtn()
    {
        Ui.Send.Interactable = !_isSending && Ui.Input.Value.Trim() != "";
        Ui.Send.Key = _isSending ? "Sending" : "Send";
    }

    private void SentTextMsg()
    {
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
                UICommonTools.ShowNoAnswer();
            }

            UpdateSendBtn();
        });
    }
}
