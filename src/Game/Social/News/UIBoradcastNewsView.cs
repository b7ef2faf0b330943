/*
 * Scrolls one piece of news across the main screen at a time. MSG_NEWS_SHOW starts it through
 * PlayNews, UpdateFunction moves the strip each frame, and MSG_NEWS_Close is posted once it has
 * passed. _playing is the state behind it all: while it is null the band is hidden and updates do
 * nothing.
 */
using AvatarType = Game.Players.HeadProxy.AvatarTableData.AvatarType;

namespace Game.Social;

/// <summary>The strip on the main screen through which a piece of news scrolls. A tap shows whom it is about.</summary>
public sealed class UIBoradcastNewsView : UIBaseView<UIBoradcastNewsComponents>
{
    private const float Speed = 200;
    private const float Margin = 20;

    private BroadcastNewsData? _playing;
    private float _travelled;

    public bool IsPlaying => _playing != null;

    public override bool CanBeDismissed => false;

    protected override void OnOpenFunction()
    {
        _playing = null;
        Ui.NewsBand.Active = false;
        MSG_NEWS_SHOW.Listen(OpenScope, PlayNews);
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (_playing == null)
        {
            return;
        }

        // From beyond one edge of the screen to beyond the other, whatever the band shows of it.
        var way = Ui.Root.Size.X + Ui.Strip.Size.X + (3 * Margin);
        _travelled += Speed * deltaTime;
        // With a root 1000 wide, a lane of 600 and a strip of 300, way is 1360 and the strip runs
        // from 820 to -540.
        Ui.Strip.LocalPosition = new Vector2(((Ui.Lane.Size.X - Ui.Strip.Size.X + way - Margin) / 2) - _travelled, 0);
        if (_travelled >= way)
        {
            _playing = null;
            Ui.NewsBand.Active = false;
            MSG_NEWS_Close.Post();
        }
    }

    /// <summary>
    /// News that comes while another scrolls replaces it and starts from the beginning.
    /// </summary>
    private void PlayNews(BroadcastNewsData news)
    {
        var player = news.playerInfo;
        (_playing, _travelled) = (news, 0);
        Ui.NewsBand.ShowsPlayer(RankType.STAGE, player.Uid);
        Ui.Head.Show(player.Look() with { VipLevel = news.VipLevel });
        UICommonTools.LoadTitleFrame(Ui.TitleFrame, player.TitleFrameId);
        Ui.TitleFrame.LocalPosition = new Vector2(0, -(UICommonTools.FindAvatar(AvatarType.TitleFrame, player.TitleFrameId)?.offsetY ?? 0));
        Ui.Title.Text = TitleSystem.GetInstance().tableDatas.GetMatchingResult(player.ShownPower())?.ColoredName ?? "";
        Ui.PlayerName.Show(player.Look());
        Ui.Words.Text = news.GetStr();
        Ui.NewsBand.Active = true;
        Ui.NewsBand.PopIn();
        // Puts the strip at its starting point right away, so it does not appear for a frame where
        // the last one stopped.
        UpdateFunction(0);
    }
}
