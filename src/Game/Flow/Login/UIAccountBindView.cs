/*
 * Shows one button per platform that links or unlinks the guest's account, depending on whether a
 * binding exists at that moment. A click leads either to a confirmation and Unbind, or straight to
 * BindSDK, whose answer arrives in OnBindAnswer. If that answer demands force, the player is asked
 * again and ForceBind returns to the same method. Each request is made under the top mask, which
 * its answer takes down.
 */
using Protocol.account;
using Protocol.@enum;
using ZubrTool;

namespace Game.Flow;

/// <summary>Lets a guest link their account to a sign-in platform, or unlink it again.</summary>
public sealed class UIAccountBindView : UIBaseView<UIAccountBindComponents>
{
    private const string BoundTip = "tips文字key22";
    private const string FailedTip = "tips文字key23";
    private const string UnboundTip = "tips文字key24";

    private static AccountSDKProxy Account => AccountSDKProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.BindApple.Clicked.Add(() => OnBindClick(LoginType.Apple));
        Ui.BindFacebook.Clicked.Add(() => OnBindClick(LoginType.Facebook));
        Ui.BindGoogle.Clicked.Add(() => OnBindClick(LoginType.Google));
    }

    protected override void RefreshLocalizationFunction() => RefreshBindUI();

    /// <summary>
    /// Text keys are a prefix plus the enum's name, such as "绑定账号Google"; only Apple has a
    /// different ending. Renaming a LoginType member would therefore change the keys looked up
    /// here.
    /// </summary>
    private static string KeyOf(string prefix, LoginType platform) => prefix + (platform == LoginType.Apple ? "AppleID" : platform);

    private static void Ask(string questionKey, Action onConfirm, Action? onCancel = null) =>
        Views.Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            TitleKey = "通用key提示",
            ContentKey = questionKey,
            BtnConfirmKey = "通用key确定",
            BtnCancelKey = "通用key取消",
            IsGrave = true,
            OnClickConfirm = onConfirm,
            OnClickCancel = onCancel,
        });

    private static void ModifyBindHeadIcon()
    {
        // The picture is taken over only if the platform supplied one and a user record exists;
        // the save below runs in either case.
        if (VuVariRUV.Instance.BindSDkUserInfo?.headUrl is { } url && Account.GetGameUserInfo() is { } record)
        {
            record.sdkUserInfo.headUrl = url;
            PlayerInfoProxy.GetInstance().HeadIconUrl = url;
            PlayerInfoProxy.GetInstance().HeadIconId = PlayerInfoProxy.PlatformHeadIcon;
        }

        RTSManager.GetInstance().SaveToServer();
    }

    private void RefreshBindUI()
    {
        // A missing user record counts as a guest.
        var signedInWith = Account.GetGameUserInfo()?.sdkUserInfo.UserPlatform ?? LoginType.Guest;
        var isGuest = signedInWith == LoginType.Guest;
        var hasApple = VuVariRUV.Instance.Supports(LoginType.Apple);
        Ui.Description.Format(!isGuest ? "bind_signed_in" : VuVariRUV.Instance.HasPlatforms ? "绑定账号提示" : "bind_no_platform", signedInWith);
        Offer(Ui.BindFacebook, LoginType.Facebook, isGuest);
        // Google and Apple are never offered together: where Apple is supported, Google's button
        // stays hidden.
        Offer(Ui.BindGoogle, LoginType.Google, isGuest && !hasApple);
        Offer(Ui.BindApple, LoginType.Apple, isGuest && hasApple);

        static void Offer(Button button, LoginType platform, bool isShown)
        {
            // An existing binding keeps the button visible even if the platform is not supported
            // here, so that it can still be unlinked.
            button.Active = isShown && (VuVariRUV.Instance.Supports(platform) || Account.FindBinding(platform) is not null);
            button.Key = KeyOf(Account.FindBinding(platform) is null ? "绑定账号" : "解绑账号", platform);
        }
    }

    private void OnBindClick(LoginType platform)
    {
        // Looks the binding up again at the click, with the same test that chose the button's
        // text, and hands its sdkUid to the unlink request.
        if (Account.FindBinding(platform) is { } binding)
        {
            Ask(KeyOf("解绑提示", platform), () => Unbind(platform, binding.sdkUid));
        }
        else
        {
            Views.OpenTopMask();
            Account.BindSDK(platform, (done, needForce) => OnBindAnswer(platform, done, needForce));
        }
    }

    private void OnBindAnswer(LoginType platform, bool done, bool needForce)
    {
        Views.CloseTopMask();
        // Checked before the result, so no tip appears while the question is open. Declining it
        // logs the account out with forBind set, rather than just closing the question.
        if (needForce)
        {
            Ask(KeyOf("强制绑定提示", platform), () => ForceBind(platform), () => Account.Logout(forBind: true));
            return;
        }

        UICommonTools.ShowTips(done ? BoundTip : FailedTip);
        if (done)
        {
            RefreshBindUI();
            ModifyBindHeadIcon();
        }
    }

    private void ForceBind(LoginType platform)
    {
        Views.OpenTopMask();
        // Passing needForce as false ends the exchange here: a forced attempt can only succeed or
        // fail, and cannot raise the same question again.
        Account.ForceBind(platform, (done, _) => OnBindAnswer(platform, done, needForce: false));
    }

    private void Unbind(LoginType platform, string platformUserId)
    {
        Views.OpenTopMask();
        Account.UnBindSDK(platform, platformUserId, reply =>
        {
            Views.CloseTopMask();
            // A null reply has no result code and so counts as a failure.
            UICommonTools.ShowTips(reply?.resultCode == BindResultCode.Done ? UnboundTip : FailedTip);
            RefreshBindUI();
        });
    }
}
