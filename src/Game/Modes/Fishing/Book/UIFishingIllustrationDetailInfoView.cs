namespace Game.Modes.Fishing;

/// <summary>One entry of the book, with the player's longest catch of it.</summary>
public sealed class UIFishingIllustrationDetailInfoView
    : UIBaseView<UIFishingIllustrationDetailInfoComponents, UIFishingIllustrationDetailInfoModel>
{
    public override UIModel CreateSample() => new UIFishingIllustrationDetailInfoModel(Rows<FishingItemTableData>.All[0].ID);

    protected override void OnOpenFunction() => FishingIllustrationProxy.GetInstance().AddTouched(Model.ItemID);

    protected override void RefreshLocalizationFunction()
    {
        var longest = FishingItemRecordProxy.GetInstance().Data.GetRecord(Model.ItemID)?.Length ?? 0;
        Ui.Portrait.Show(new CaughtFish(Model.ItemID), longest > 0 ? Localization.Format("图鉴历史最高记录", $"{longest:0.##}") : "");
    }
}
