namespace Game.Modes.BlocWar;

/// <summary>Spins a strip of the factions' flags, which comes to rest on the one that the server has given the player.</summary>
public sealed class UIBlocWarRandomGroupView : UIBaseView<UIBlocWarRandomGroupComponents>
{
    private const int Laps = 6;
    private const float CellWidth = 300;
    private const float SpinSeconds = 3.5f;

    public override bool CanBeDismissed => Ui.Confirm.Interactable;

    public override void Dismiss()
    {
        CloseSelf();
        UIManager.GetInstance().Open<UIBlocWarMainView>();
    }

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(Dismiss);

    protected override void OnOpenFunction()
    {
        var factions = Rows<GroupTable>.All;
        var own = Rows<GroupTable>.Find(BlocWarProxy.GetInstance().Data.GroupID) ?? factions[0];
        var stop = (Laps * factions.Count) + own.ID - 1;
        Ui.Flags.Show([.. Enumerable.Range(-1, stop + factions.Count)], (cell, place) =>
        {
            cell.Root.Show(factions[(place + factions.Count) % factions.Count].Icon);
            cell.Root.LocalPosition = new Vector2(place * CellWidth, 0);
        });
        (Ui.Strip.LocalPosition, Ui.Confirm.Interactable, Ui.Rays.Active) = (Vector2.Zero, false, false);
        Ui.Words.Format("bloc_drawing");
        Ui.Strip.TweenLocalX(-stop * CellWidth, SpinSeconds).WithEase(Ease.OutCubic).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            Ui.Confirm.Interactable = Ui.Rays.Active = true;
            Ui.Words.Format("bloc_drawn", Localization.Format(own.Name));
            Ui.Flags[stop + 1].Root.Bump(1.3f);
            UIManager.GetInstance().PlayOneShot("level-up");
        });
    }
}
