namespace Game.Meta;

/// <summary>The first season pass, for players whose season goes on.</summary>
public sealed class UIPassView : SeasonPassView
{
    public UIPassView() => UIPanelOpenType = UIPanelOpenType.PopupQueue;

    protected override ISeasonPass Pass => PassSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        PassSystem.GetInstance().Data.SystemTimestamp = TimeHelper.GetTimeStamp_Zero();
        PassSystem.GetInstance().Init();
        return null;
    }
}
