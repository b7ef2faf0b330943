namespace Notice;

/// <summary>Downloads and keeps the login announcement, which also says whether the game servers are offline.</summary>
public sealed class NoticeProxy : SingletonObject<NoticeProxy>
{
    private const int Attempts = 3;
    private const int FreshSeconds = 9;
    private const int Timeout = 30000;
    private const string ReadKey = "NOTICE_KEY";

    public delegate void NoticeCallback(NoticeData? data, bool error);

    /// <summary>The last announcement that was downloaded.</summary>
    public NoticeData? NoticeData { get; private set; }

    public long LastRequestTime { get; private set; }

    private static long Now => ServerTimeManager.Instance.GetCurrentServerTime();

    public string GetNoticeDataUrl() => Upgrade.GetCDNURL() + "/notice.ab";

    /// <summary>Answers with the announcement, from the cache while that is fresh.</summary>
    public void ReqNotice(NoticeCallback callBack)
    {
        if (NoticeData is not null && Now - LastRequestTime <= FreshSeconds)
        {
            callBack(NoticeData, false);
            return;
        }

        Download(Attempts, callBack);
    }

    public void RequestNotice(NoticeCallback callBack) =>
        NetworkConnect.Instance.GetRequest(GetNoticeDataUrl(), Timeout, (stage, text, _) =>
        {
            if (stage != ConnectStage.Wait)
            {
                var data = NoticeData.Parse(text);
                callBack(data, data is null);
            }
        });

    public bool IsServerOffline() => NoticeData?.serverOffline ?? false;

    public bool HasNotice() => NoticeData is { } data && (data.serverOffline || (data.GetStartTime() <= Now && Now <= data.GetEndTime()));

    public void Show()
    {
        Preferences.SetString(ReadKey, Digest());
        UIManager.GetInstance().Open<UINoticeView>();
    }

    public bool IsUnread() => Preferences.GetString(ReadKey) != Digest();

    public string GetTitle() => NoticeData is { } data ? Translate(data.title_kr, data.title_jp, data.title_tc, data.title_en) : "Title";

    public string GetContent() =>
        NoticeData is { } data ? Translate(data.content_kr, data.content_jp, data.content_tc, data.content_en) : "Content";

    private static string Translate(string korean, string japanese, string chinese, string english) => Localization.GetLanguageType() switch
    {
        LanguageType.KO or LanguageType.KR => korean,
        LanguageType.JA => japanese,
        LanguageType.TC => chinese,
        _ => english,
    };

    private string Digest() => CommonUtils.GameUtils.EncryptString(NoticeData?.title_en + NoticeData?.content_en);

    private void Download(int attemptsLeft, NoticeCallback callBack) => RequestNotice((data, error) =>
    {
        if (error && attemptsLeft > 1)
        {
            Download(attemptsLeft - 1, callBack);
            return;
        }

        if (!error)
        {
            NoticeData = data;
            LastRequestTime = Now;
        }

        callBack(data, error);
    });
}
