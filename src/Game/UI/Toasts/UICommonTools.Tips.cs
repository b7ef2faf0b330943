namespace Game.UI;

/// <summary>The pictures and messages that recur on every screen.</summary>
public static partial class UICommonTools
{
    public const string NoAnswerTip = "tips文字key18";

    /// <summary>Shows a toast with a text that is already translated.</summary>
    public static void ShowCommonTips(string? content)
    {
        if (!string.IsNullOrEmpty(content))
        {
            UIManager.GetInstance().Init();
            MSG_UI_TIPSBAR_SHOW.Post(content);
        }
    }

    /// <summary>Shows a toast with the text of a key.</summary>
    public static void ShowTips(string? key, params object?[] args) => ShowCommonTips(Localization.Format(key, args));

    /// <summary>Says why a system is still locked.</summary>
    public static void ShowUnlockTips(string systemId) => ShowTips(TableDatas.GetSystemUnlockTipsKey(systemId));

    /// <summary>The server could not be asked. Who is logged out has been told so.</summary>
    public static void ShowNoAnswer()
    {
        if (!RTSManager.GetInstance().IsKickedOut)
        {
            ShowTips(NoAnswerTip);
        }
    }

    public static void ShowNotEnoughGold() => ShowTips("tips文字key02");

    public static void ShowADVipAwatchVideoTips() => ShowTips("tips文字key05");

    public static void ShowRechargeFailed() => ShowTips("tips文字key21");
}
