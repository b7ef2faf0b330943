namespace Game.Modes.Fishing;

/// <summary>One entry of the book, with the player's longest catch of it. The book calls everything a king.</summary>
public sealed class UIFishingIllustrationDetailInfoView
    : UIBaseView<UIFishingIllustrationDetailInfoComponents, UIFishingIllustrationDetailInfoModel>
{
    public override UIModel CreateSample() =>
        new UIFishingIllustrationDetailInfoModel(Longest.Of(Rows<FishingItemTableData>.All, item => item.Describe).ID);

    protected override void RefreshLocalizationFunction()
    {
        var isFish = FishingItemTableData.Get(Model.ItemID).IsFish;
        var longest = FishingItemRecordProxy.GetInstance().Data.GetRecord(Model.ItemID)?.Length ?? 0;
        Ui.Portrait.Show(new CaughtFish(Model.ItemID, Tag: FishingConstant.FISHING_FISH_TAG_KING), "");
        Ui.Length.Show(
            Localization.Format("图鉴鱼信息长度"),
            isFish ? Localization.Format("图鉴历史最高记录", longest) : Localization.Format("钓鱼杂物长度文字"));
    }
}
