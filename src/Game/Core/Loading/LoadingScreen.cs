namespace Game.Core;

/// <summary>The loading screen as the boot states use it.</summary>
public static class LoadingScreen
{
    // These texts are built in, because the file that failed may be the one that holds all the others.
    public static string RetryCaption => LocalizationHelper.Pick(Localization.GetLanguageType(), "다시 시도", "もう一度", "再試一次", "Try again");

    public static void Show(UILoadingModel model) => UIManager.GetInstance().Open<UILoadingView>(model);

    public static void ShowFailure(string file, Action retry)
    {
        var text = LocalizationHelper.Pick(
            Localization.GetLanguageType(), $"{file} 파일을 읽을 수 없습니다.", $"{file} を読み込めません。", $"無法讀取 {file}。", $"{file} could not be read.");
        Show(new UILoadingModel(() => 0, () => text) { Retry = retry });
    }

    public static void Hide() => UIManager.GetInstance().Close<UILoadingView>();
}
