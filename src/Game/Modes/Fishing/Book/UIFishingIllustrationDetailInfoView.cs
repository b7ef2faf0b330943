namespace Game.Modes.Fishing;

/// <summary>One entry of the book, with the player's longest catch of it. The book calls every fish a king.</summary>
public sealed class UIFishingIllustrationDetailInfoView
    : UIBaseView<UIFishingIllustrationDetailInfoComponents, UIFishingIllustrationDetailInfoModel>
{
    public override UIModel CreateSample() => new UIFishingIllustrationDetailInfoModel(Rows<FishingItemTableData>.All[0].ID);

    protected override void RefreshLocalizationFunction()
    {
        var isFish = FishingItemTableData.Get(Model.ItemID).IsFish;
        var longest = FishingItemRecordProxy.GetInstance().Data.GetRecord(Model.ItemID)?.Length ?? 0;
        Ui.Portrait.Show(
            new CaughtFish(Model.ItemID, Tag: isFish ? FishingConstant.FISHING_FISH_TAG_KING : FishingConstant.FISHING_FISH_TAG_NONE),
            isFish ? Localization.Format("图鉴历史最高记录", $"{longest:0.##}") : Localization.Format("钓鱼杂物长度文字"));
    }
}
