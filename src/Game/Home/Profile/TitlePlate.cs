namespace Game.Home;

/// <summary>The title that a fighting capacity has earned, on a player's title frame.</summary>
public sealed class TitlePlate : Image
{
    /// <summary>Whether the capacity has earned a title; until it has, the frame bears its own name.</summary>
    public bool HasTitle { get; private set; }

    private TitlePlateComponents Parts => field ??= TitlePlateComponents.Bind(this);

    public void Show(string? titleFrameId, OperationData power)
    {
        UICommonTools.LoadTitleFrame(this, titleFrameId);
        var title = TitleSystem.GetInstance().tableDatas.GetMatchingResult(power);
        HasTitle = title != null;
        Parts.Title.Text = title?.ColoredName
            ?? Localization.Format(UICommonTools.FindAvatar(HeadProxy.AvatarTableData.AvatarType.TitleFrame, titleFrameId)?.nameKey);
    }
}
