/*
 * Builds and opens the dialogs that the version check and a too new save need, with texts picked
 * by language in code. The connection failure uses the common popup, the others the upgrade
 * dialog. Both update notices come from one builder, which differs only in message, diamond and
 * whether the player may decline.
 */
using static Game.Config.LocalizationHelper;

namespace Game.Net;

/// <summary>What the version check has to tell the player. It runs before any table is loaded, so the texts are built in.</summary>
public static class UpgradeDialogs
{
    private static LanguageType Language => Localization.GetLanguageType();

    private static UIManager Views => UIManager.GetInstance();

    public static void ShowConnectionFailure(Action tryAgain)
    {
        // The top mask goes before the popup opens, so that the player can reach its button.
        Views.CloseTopMask();
        Views.Open<UICommonPopupTipsView>(new UICommonPopupTipsModel(
            Pick(Language, "알림", "お知らせ", "提示", "No connection"),
            Pick(
                Language,
                "네트워크 연결에 실패했습니다. 연결 상태를 확인하고 다시 시도해 주세요",
                "接続に失敗しました。通信環境を確認して、もう一度お試しください",
                "網路連線失敗，請確認網路後再試一次",
                "Network connection failed, please check the network and try again"),
            Pick(Language, "다시 시도", "再試行", "再試一次", "Try again"),
            onAccept: _ =>
            {
                // The mask returns before the new attempt starts, so the game is covered again
                // while the request runs. In the opposite order, an attempt that failed at once
                // would have its popup covered.
                Views.OpenTopMask();
                tryAgain();
            }));
    }

    /// <summary>The game cannot go on without its data folder; the button ends it.</summary>
    public static void ShowUnusableFolder(string folder)
    {
        // Here the mask is not put back, as the only button leads out of the game. That button
        // merely sets a flag, and the dialog stays open until the flag is acted on.
        Views.CloseTopMask();
        Views.Open<UIUpgradeConfirmView>(new UIUpgradeConfirmModel
        {
            TitleKey = Pick(Language, "저장 폴더 오류", "保存フォルダーのエラー", "存檔資料夾錯誤", "Save folder problem"),
            ContentKey = Pick(
                Language,
                "저장 폴더를 읽거나 쓸 수 없습니다. 디스크 여유 공간과 폴더 권한을 확인한 뒤 게임을 다시 시작해 주세요.",
                "保存フォルダーを読み書きできません。ディスクの空き容量とフォルダーの権限を確認して、ゲームを起動し直してください。",
                "無法讀寫存檔資料夾，請確認磁碟空間與資料夾權限後重新啟動遊戲。",
                "Your save folder cannot be read or written. Please check the disk space and the folder's permissions, then start again.")
                + $"\n{folder}",
            BtnConfirmKey = Pick(Language, "종료", "終了", "結束遊戲", "Quit"),
            OnlyConfirm = true,
            OnClickConfirm = () => Stage.QuitRequested = true,
        });
    }

    /// <summary>Without <paramref name="onLater"/> the player cannot put the update off.</summary>
    public static void ShowStoreUpdate(UpgradeResponse response, Action onUpdate, Action? onLater) =>
        Views.Open<UIUpgradeConfirmView>(StoreUpdate(response.data?.app?.ver, onUpdate, onLater));

    /// <summary>
    /// Passing no later action hides the cancel button, so this notice cannot be put off.
    /// </summary>
    public static void ShowNewerSave(string version, Action onUpdate) =>
        Views.Open<UIUpgradeConfirmView>(Update(GetSaveForceUpgradeMsg(Language), version, showDiamond: false, onUpdate, onLater: null));

    /// <summary>
    /// Kept apart from opening the dialog so that the view can use the same model as its sample,
    /// where a null update action makes the confirm button do nothing.
    /// </summary>
    internal static UIUpgradeConfirmModel StoreUpdate(string? version, Action? onUpdate, Action? onLater) =>
        Update(GetForceUpgradeMessage(Language), version, showDiamond: true, onUpdate, onLater);

    /// <summary>
    /// The message is followed directly by the versions, for example "1.0.0 -&gt; 2.0.0", so it has
    /// to bring its own space or line break. A null version leaves nothing after the arrow. The
    /// cancel text is set even when the button is hidden.
    /// </summary>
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
