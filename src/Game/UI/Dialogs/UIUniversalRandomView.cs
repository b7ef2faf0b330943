/*
 * Runs a repeating flip and a server request side by side; they meet in the local variable drawn.
 * The flip timer alone decides when to stop: on the answer once enough flips have passed, or with
 * a no-answer notice after too many. Finish then shows the result for a moment, closes the view
 * and reports back.
 */
namespace Game.UI;

/// <summary>Flips through the names of places while the server finds one, and stops on that.</summary>
public sealed class UIUniversalRandomView : UIBaseView<UIUniversalRandomComponents, UIUniversalRandomModel>
{
    private const int FlipMilliseconds = 100;
    private const int LeastFlips = 22;
    private const int MostFlips = 100;
    private const int ShownMilliseconds = 1000;

    public override UIModel CreateSample() =>
        new UIUniversalRandomModel("PVP活动标题key01", "星战匹配tips", ["星战服务器名字_1"], answer => answer("星战服务器名字_2"), () => { });

    protected override void OnOpenFunction()
    {
        (Ui.Panel.Title.Key, Ui.Words.Key, Ui.Found.Active) = (Model.titleKey, Model.descKey, false);
        // A scope of its own lets the flipping stop while OpenScope lives on for the timer in
        // Finish.
        var (flips, drawn, flipping) = (0, (string?)null, OpenScope.Add(new Scope()));
        flipping.Every(FlipMilliseconds, () =>
        {
            Ui.Place.Key = Model.othersKeyList[Rng.Cosmetic.Next(Model.othersKeyList.Count)];
            // A quick answer still waits for flip 23, about 2.3 seconds in; without one, flip 101
            // gives up after about 10 seconds.
            if (++flips > LeastFlips && drawn != null)
            {
                flipping.Dispose();
                Finish(drawn);
            }
            else if (flips > MostFlips)
            {
                CloseSelf();
                UICommonTools.ShowNoAnswer();
            }
        });
        Model.RequestAction(key =>
        {
            drawn = key;
            // Null means that the player has no place, so the view closes without calling
            // RequestCBAction.
            if (key == null)
            {
                CloseSelf();
            }
        });
    }

    private void Finish(string key)
    {
        (Ui.Place.Key, Ui.Found.Active) = (key, true);
        Ui.Place.Bump(1.4f);
        UIManager.GetInstance().PlayOneShot("level-up");
        OpenScope.After(ShownMilliseconds, () =>
        {
            CloseSelf();
            Model.RequestCBAction();
        });
    }
}
