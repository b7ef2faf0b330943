namespace Game.Modes.Fishing;

/// <summary>Another angler's tackle and aquarium. What this game does not know of them is left out.</summary>
public sealed class UIFisherInfoView : UIBaseView<UIFisherInfoComponents, UIFisherInfoModel>
{
    public override UIModel CreateSample() => new UIFisherInfoModel(new FisherInfoModel
    {
        Count = 1,
        Fishery = [.. TackleEntity.All.Select(piece => new FisherTackleItem(piece.Table.ID, piece.Level))],
        FishBowl = [.. Rows<FishingItemTableData>.All.Take(3).Select(item => new FishBowlData(item.ID, item.Longest, 0))],
    });

    protected override void RefreshLocalizationFunction()
    {
        var info = Model.Info;
        Ui.Head.Show(PlayerLook.Of(info.Uid, info));
        Ui.Angler.Text = PlayerLook.Of(info.Uid, info).DisplayName;
        Ui.Kinds.Format("钓鱼他人信息图鉴数量", info.Count);
        Ui.Pieces.Show(
            [.. info.Fishery.Select(piece => Rows<TackleTable>.Find(piece.PropId)?.LookAt(piece.PropLevel)).OfType<RewardLook>()],
            (card, look) => card.Root.Show(look));
        Ui.Fishes.Show([.. info.FishBowl.Where(fish => Rows<FishingItemTableData>.Find(fish.PropId) is { IsFish: true })],
            (line, fish) => line.Root.Show(new CaughtFish(fish.PropId, (float)fish.Length, fish.Tag)));
        Ui.Empty.Active = info.FishBowl.Length == 0;
    }
}
