namespace Game.Home;

/// <summary>The title that a fighting capacity has earned, on a player's title frame.</summary>
public sealed class TitlePlate : Image
{
    private TitlePlateComponents Parts => field ??= TitlePlateComponents.Bind(this);

    /// <summary>Until there is a title, the frame bears its own name.</summary>
    public void Show(string? titleFrameId, OperationData power)
    {
        UICommonTools.LoadTitleFrame(this, titleFrameId);
        Parts.Title.Text = TitleSystem.GetInstance().tableDatas.GetMatchingResult(power)?.ColoredName
            ?? Localization.Format(UICommonTools.FindAvatar(HeadProxy.AvatarTableData.AvatarType.TitleFrame, titleFrameId)?.nameKey);
    }
}
