/*
 * Draws another angler's profile from `_shown`, which starts as the model's possibly null info and
 * is replaced by each refresh message while the view is open. Both paths end in the same redraw,
 * which has to cope with nothing being known yet.
 */
namespace Game.Modes.Fishing;

/// <summary>Another angler's tackle and aquarium. What this game does not know of them is left out.</summary>
public sealed class UIFisherInfoView : UIBaseView<UIFisherInfoComponents, UIFisherInfoModel>
{
    private FisherInfoModel? _shown;

    public override UIModel CreateSample() => new UIFisherInfoModel(new FisherInfoModel
    {
        NickName = Longest.NickName,
        Count = 1,
        Fishery = [.. TackleEntity.All.Select(piece => new FisherTackleItem(piece.Table.ID, piece.Level))],
        FishBowl = [.. Rows<FishingItemTableData>.All.Take(3).Select(item => new FishBowlData(item.ID, item.Longest, 0))],
    });

    protected override void OnOpenFunction()
    {
        _shown = Model.Info;
        MSG_FISHER_INFO_REFRESH.Listen(OpenScope, fresh =>
        {
            _shown = fresh.Info;
            RefreshLocalizationFunction();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        var info = _shown ?? new FisherInfoModel();
        Ui.Head.Show(PlayerLook.Of(info.Uid, info));
        Ui.Angler.Text = _shown == null ? "" : PlayerLook.Of(info.Uid, info).DisplayName;
        Ui.Kinds.Text = _shown == null ? "" : Localization.Format("钓鱼他人信息图鉴数量", info.Count);
        // One slot for each tackle piece of the game: a shorter list yields null for the rest, and
        // a missing or unknown piece is drawn as no reward, so the slots keep their places.
        Ui.Pieces.Show([.. Enumerable.Range(0, TackleEntity.All.Count).Select(info.Fishery.ElementAtOrDefault)], (slot, piece) =>
            slot.Root.Show((piece == null ? null : Rows<TackleTable>.Find(piece.PropId)?.LookAt(piece.PropLevel)) ?? RewardLook.None));
        Ui.Fishes.Show([.. info.FishBowl.Where(fish => Rows<FishingItemTableData>.Find(fish.PropId) is { IsFish: true })],
            (line, fish) => line.Root.Show(new CaughtFish(fish.PropId, (float)fish.Length, fish.Tag)));
        // Stays hidden while nothing is known, so that an unanswered request does not look like an
        // empty aquarium.
        Ui.Empty.Active = _shown != null && info.FishBowl.Length == 0;
    }
}
