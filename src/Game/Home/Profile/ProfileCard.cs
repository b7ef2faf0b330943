/*
 * Draws the local player's profile card and opens the dialogs that change it. OnBuilt wires the
 * buttons once; Open only subscribes to changes for the given scope and draws nothing, so the
 * owner has to call Refresh for the first picture. After that each look change, title change,
 * account binding or closed view leads back to Refresh, which reads all values anew and ends with
 * ShowAccount. The rename and bind buttons record that they were pressed, redraw, and then open
 * their view.
 */
using Protocol.@enum;
using ZubrTool;

namespace Game.Home;

/// <summary>Who the player is: portrait, name, id, title, power, hero and account, each with the button that changes it.</summary>
public sealed class ProfileCard : Image
{
    private static UIManager Views => UIManager.GetInstance();

    private static SettingSystem Points => SettingSystem.GetInstance();

    private ProfileCardComponents Parts => field ??= ProfileCardComponents.Bind(this);

    /// <summary>Follows every change for as long as the scope lasts.</summary>
    public void Open(Scope scope)
    {
        // These four messages carry a text, which the handler ignores because Refresh reads the
        // current values itself.
        Message<string>[] lookChanges =
        [
            MSG_SETTING_HEADICON_CHANGED, MSG_SETTING_HEAD_FRAME_CHANGED,
            MSG_SETTING_TITLE_FRAME_CHANGED, MSG_SETTING_NICKNAME_COLOR_CHANGED,
        ];
        Array.ForEach(lookChanges, change => change.Listen(scope, _ => Refresh()));
        MSG_SETTING_TITLE_CHANGED.Listen(scope, Refresh);
        MSG_Account_BIND.Listen(scope, Refresh);

        // The card's dialogs change the name, the account and what counts as seen; the last one may be the notice of a logout.
        Views.OnViewClose.Add(scope, _ =>
        {
            if (User.IsLoggedIn)
            {
                Refresh();
            }
        });
    }

    public void Refresh()
    {
        var power = Player.GetInstance().FightingCapacity.GetFCV();
        Parts.Head.Show(PlayerLook.Own);
        Parts.PlayerName.Show(PlayerLook.Own);
        Parts.Identity.Active = User.UserID.Length > 0;
        Parts.UserId.Text = User.UserID;
        // Show comes first because it works out HasTitle, on which the next two lines depend.
        Parts.Plate.Show(PlayerInfoProxy.GetInstance().TitleFrameID, power);
        Parts.Plate.Active = Parts.Plate.HasTitle;
        Parts.NoTitle.Active = !Parts.Plate.HasTitle;
        Parts.Power.Text = power.Round().ToString();
        Parts.Street.Land = WorldMapProxy.CurrentLandID;
        Parts.Hero.ShowRole(Player.GetInstance().CurrentRoleID);
        Parts.Hero.SetScale(TitleSystem.GetInstance().GetRoleSize());
        // These two dots are given a function to watch, while the rename dot below gets a plain
        // value and changes only with the next Refresh.
        Parts.LookDot.Watch(HeadProxy.GetInstance().ExitRedDot_All);
        Parts.TitleDot.Watch(Points.RedPoint_Title);
        Parts.RenameDot.ActiveValue = !Points.HasPressedRename;
        Parts.RenameGift.Active = !Player.GetInstance().PlayerData.AlreadyCollectFirstModifyNickName;
        UIHelper.SetCoinIcon(Parts.RenameGiftIcon, Player.ModifyNickNameAwardType);
        Parts.RenameGiftCount.Text = $"x{Player.ModifyNickNameAwardCount}";
        ShowAccount();
    }

    protected override void OnBuilt()
    {
        Parts.Head.Clicked.Add(() => Views.Open<UISettingCustomView>());
        // Raises the portrait's own click, so both ways in open the same view and stay alike if
        // that handler changes.
        Parts.EditLook.Clicked.Add(Parts.Head.Clicked.Raise);
        Parts.Appellation.Clicked.Add(() => Views.Open<UISetting_AppellationView>());
        Parts.Rename.Clicked.Add(OnRename);
        Parts.Copy.Clicked.Add(CopyUserId);
        Parts.Link.Clicked.Add(OnBind);
    }

    private static void CopyUserId()
    {
        Device.Current.Clipboard = User.UserID;
        UICommonTools.ShowTips("复制帐号完成文字");
    }

    private void ShowAccount()
    {
        // A missing user info counts as no linked account.
        var linked = AccountSDKProxy.GetInstance().GetUserInfo()?.bindSDKInfoList.Select(binding => (LoginType)binding.channelId) ?? [];
        // The signed-in platform wins over the first linked one. The cast to a nullable type
        // matters: an empty list then gives null, where a plain LoginType would give its zero
        // value and look like a linked account.
        var platform = BindAward.SignedInPlatform ?? linked.Cast<LoginType?>().FirstOrDefault();
        var canLink = VuVariRUV.Instance.HasPlatforms;
        // Three cases: a platform gives "settings_linked"; none, but with platforms to link to,
        // gives "settings_guest"; neither gives "login_hint_local".
        Parts.Account.Format(platform != null ? "settings_linked" : canLink ? "settings_guest" : "login_hint_local", platform);
        // The button stays while the award is on offer, and otherwise only for a player who could
        // link but is not signed in through a platform.
        Parts.Link.Active = BindAward.IsOffered || (canLink && BindAward.SignedInPlatform == null);
        Parts.BindDot.ActiveValue = BindAward.IsOffered && !Points.HasPressedBind;
        Parts.BindText.Format(BindAward.IsCollected ? "绑定有礼弹窗绑定帐号按钮" : "settings_link_and_get", Player.BindAwardCount);
        UIHelper.SetCoinIcon(Parts.BindIcon, Player.BindAwardType);
        Parts.BindIcon.Active = !BindAward.IsCollected;
    }

    private void OnRename()
    {
        // Set before Refresh, so that the dot is gone by the time the rename view opens.
        Points.HasPressedRename = true;
        Refresh();
        Views.Open<UIRenameView>();
    }

    private void OnBind()
    {
        Points.HasPressedBind = true;
        Refresh();
        // Once the award is collected the plain binding view opens; until then it is the one that
        // presents the award.
        Views.Open(BindAward.IsCollected ? nameof(UIAccountBindView) : nameof(UIBindAwardView));
    }
}
