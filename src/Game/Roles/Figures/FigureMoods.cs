namespace Game.Roles;

/// <summary>How a hero takes the end of a fight.</summary>
public static class FigureMoods
{
    private const string GrinBone = "jaw";
    private const string DazedMouthBone = "dazed-jaw";

    /// <summary>Lets the hero in the view cheer, or sway with spirals for eyes until another figure is loaded.</summary>
    public static void ShowOutcome(this FigureView view, bool won)
    {
        var hero = view.Actor;
        view.Motion = won ? "cheer" : "stun";
        hero.SetVisible("dazed-eyes", !won);
        if (hero.HasMount(DazedMouthBone))
        {
            hero.SetVisible(DazedMouthBone, !won);
            hero.SetVisible(GrinBone, won);
        }
    }
}
