namespace Game.Union;

public sealed class UIUnionBossModel(int openTab, bool needReqBossInfo = false) : UIModel
{
    public const int DailyTab = 1;
    public const int LimitTab = 2;

    public int openTab { get; } = openTab;

    /// <summary>Whether the state of the bosses is asked for anew.</summary>
    public bool needReqBossInfo { get; } = needReqBossInfo;
}
