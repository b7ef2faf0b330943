namespace Game.Union;

public sealed class UIUnionBossModel(int tab) : UIModel
{
    public const int DailyTab = 1;
    public const int LimitTab = 2;

    public int openTab { get; } = tab;
}
