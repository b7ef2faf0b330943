using static Game.Config.LocalizationHelper;

namespace Game.Net;

/// <summary>What the version check has to tell the player. It runs before any table is loaded, so the texts are built in.</summary>
public static class UpgradeDialogs
{
    private static LanguageType Language => Localization.GetLanguageType();

    private static UIManager Views => UIManager.GetInstance();

    public static void ShowConnectionFailure(Action tryAgain)
    {
        Views.CloseTopMask();
        Views.Open<UIUpgradeConfirmView>(new UIUpgradeConfirmModel
        {
            TitleKey = Pick(Language, "알림", "お知らせ", "提示", "No connection"),
            ContentKey = Pick(
                Language,
                "네트워크 연결에 실패했습니다. 연결 상태를 확인하고 다시 시도해 주세요",
                "接続に失敗しました。通信環境を確認して、もう一度お試しください",
                "網路連線失敗，請確認網路後再試一次",
                "Network connection failed, please check the network and try again"),
            BtnConfirmKey = Pick(Language, "다시 시도", "再試行", "再試一次", "Try again"),
            OnlyConfirm = true,
            OnClickConfirm = () =>
            {
                Views.Close<UIUpgradeConfirmView>();
                Views.OpenTopMask();
                tryAgain();
            },
        });
    }

    /// <summary>Without <paramref name="onLater"/> the player cannot put the update off.</summary>
    public static void ShowStoreUpdate(UpgradeResponse response, Action onUpdate, Action? onLater) =>
        Views.Open<UIUpgradeConfirmView>(StoreUpdate(response.data?.app?.ver, onUpdate, onLater));

    public static void ShowNewerSave(string version, Action onUpdate) =>
        Views.Open<UIUpgradeConfirmView>(Update(GetSaveForceUpgradeMsg(Language), version, showDiamond: false, onUpdate, onLater: null));

    internal static UIUpgradeConfirmModel StoreUpdate(string? version, Action? onUpdate, Action? onLater) =>
        Update(GetForceUpgradeMessage(Language), version, showDiamond: true, onUpdate, onLater);

    private static UIUpgradeConfirmModel Update(
        string message, string? version, bool showDiamond, Action? onUpdate, Action? onLater) => new()
        {
            TitleKey = GetTilte(Language),
            ContentKey = $"{message}{GameVersion.GetInstance().ClientVersion} -> {version}",
            BtnConfirmKey = GetOK(Language),
            BtnCancelKey = GetCancel(Language),
            ShowDiamond = showDiamond,
            OnlyConfirm = onLater is null,
            OnClickConfirm = onUpdate,
            OnClickCancel = onLater,
        };
}
