/*
 * Keeps a set of known recipes and the single make in progress. Recipes are only added after
 * LearnFirstRecipes has reset the set: by default, by owning the hero, or by the end of a pass or
 * theme. A make is stored as a recipe id and an end time, and its state is worked out from these
 * on demand, with no timer. OnMakeSlime moves it from WAIT to MAKING, the clock brings it to DONE,
 * and OnGetSlime returns it to WAIT.
 */
using Game.Events.Fair;
using static Game.Config.GameConstants;

namespace Game.Growth;

// Which recipes are known, and the one make that may run.
public sealed partial class AlchemySystem
{
    private const int NoGate = -1;
    private const int ThemesUntilRecipe = 2;
    private const int SecondsUntilThemeRecipes = 9 * TimeHelper.SecondsPerDay;

    private readonly SortedSet<int> _makeable = [];

    public enum SlimeState
    {
        WAIT,
        MAKING,
        DONE,
    }

    /// <summary>The hero whose pieces the next make gives.</summary>
    public int SwitchRoleId { get; private set; }

    /// <summary>
    /// An id below 1 means that no make exists; a make past its end time gives 0, not a negative
    /// number.
    /// </summary>
    public long MakeSecondsLeft => Data.MakeId < 1 ? 0 : Math.Max(0, Data.MakeTimestamp - Now);

    [GameStep(GamePhase.StartUp, 51)]
    public void InitAfter()
    {
        CheckCouldMakeRole();
        MSG_ACTIVITY_THEME_CHANGE_STATE.Listen(SingletonManager.UserScope, (_, _) => CheckCouldMakeRole());
    }

    public List<int> GetCouldMakeAlchemyIds() => [.. _makeable];

    public void OnPassStart(string currentPassID)
    {
        if (int.TryParse(currentPassID, out var passID))
        {
            // When pass 5 starts, recipes tied to pass 4 or lower become known. Ids that are not
            // numbers are ignored.
            Learn(recipe => recipe.PassID != NoGate && recipe.PassID < passID);
        }
    }

    public void ChangeSwitchRoleId(int roleID)
    {
        if (roleID != SwitchRoleId)
        {
            SwitchRoleId = roleID;
            MSG_ALCHEMY_VIEW_REFRESH.Post();
        }
    }

    /// <summary>
    /// An unknown recipe gives 0, here and in GetChipNum; OnGetSlime relies on that to recognise a
    /// recipe that is gone.
    /// </summary>
    public int MakeTime(int id) => Rows<AlchemyInfo>.Find(id) is { } recipe ? recipe.makeSeconds - (IsVip ? _VIPMakeReduceTime : 0) : 0;

    public int GetChipNum(int id) => Rows<AlchemyInfo>.Find(id) is { } recipe ? recipe.chipNum + (IsVip ? _VipAddMakePiece : 0) : 0;

    public SlimeState GetSlimeState() => Data.MakeId < 1 ? SlimeState.WAIT : MakeSecondsLeft > 0 ? SlimeState.MAKING : SlimeState.DONE;

    public string GetSlimeTime() => Data.MakeId < 1 ? "" : TimeHelper.GetHaveHourTimeFormat((int)MakeSecondsLeft);

    public bool OnMakeSlime()
    {
        // Payment is tried last, so nothing is spent while another make exists or if the chosen
        // recipe is missing.
        if (GetSlimeState() != SlimeState.WAIT
            || Rows<AlchemyInfo>.Find(SwitchRoleId) is not { } recipe
            || !Wallet.TrySpend(CURRENCY_TYPE_ALCHEMY, recipe.makeCoins, Pass))
        {
            return false;
        }

        Data.MakeId = recipe.Id;
        // The VIP reduction is fixed into the end time now, whereas the VIP bonus pieces are
        // decided when the make is collected.
        Data.MakeTimestamp = Now + MakeTime(recipe.Id);
        return true;
    }

    /// <summary>Takes a finished make. One whose recipe no longer exists is dropped.</summary>
    public bool OnGetSlime()
    {
        if (GetSlimeState() != SlimeState.DONE)
        {
            return false;
        }

        // The piece count depends on the stored id, so both are read before the make is cleared.
        var (roleID, pieces) = (Data.MakeId, GetChipNum(Data.MakeId));
        (Data.MakeId, Data.MakeTimestamp) = (0, 0);
        if (pieces > 0)
        {
            RoleProxy.GetInstance().AddRolePiece(roleID, pieces);
        }

        return pieces > 0;
    }

    public void ReduceTimeByAds(int adID) => ShortenMake((long)(Rows<AdTableData>.Find(adID)?.EffectNum_1 ?? 0));

    /// <summary>
    /// Outside a debug build this shortens the make by 0 seconds.
    /// </summary>
    public void ReduceTimeByAds_GM(int seconds) => ShortenMake(DEBUG_MODEL ? seconds : 0);

    private static bool IsThemeOver(int themeID)
    {
        // With no theme running, a theme counts as over nine days after the first play. Otherwise
        // it must lie two themes back: during theme 5, recipes of theme 3 are free but those of
        // theme 4 are not.
        var current = ActivityThemeTableDatas.GetCurrentActivityThemeID();
        return current < 1
            ? Now - TimeProxy.GetInstance().FirstPlayTimeStamp >= SecondsUntilThemeRecipes
            : current - themeID >= ThemesUntilRecipe;
    }

    private void LearnFirstRecipes()
    {
        // Learn only adds, so the set has to be emptied here to start over.
        _makeable.Clear();
        Learn(recipe => recipe.DefaultDisplay == 1);
        MSG_ROLE_OBTAIN_ROLE.Listen(SingletonManager.UserScope, roleID =>
        {
            if (IsOwned(roleID))
            {
                _makeable.Add(roleID);
            }
        });
    }

    private void CheckCouldMakeRole()
    {
        var passID = ActivityTimeProxy.GetInstance().GetCurrentPassID(overReturnLast: false);
        // A current pass of -1 frees all recipes tied to a pass, while during pass 5 only those
        // below 5 are free. Any one of the three conditions is enough.
        Learn(recipe => IsOwned(recipe.Id)
            || (recipe.PassID != NoGate && (passID == NoGate || recipe.PassID < passID))
            || (recipe.ActivityID != NoGate && IsThemeOver(recipe.ActivityID)));
    }

    private void Learn(Func<AlchemyInfo, bool> isKnown) =>
        _makeable.UnionWith(Rows<AlchemyInfo>.All.Where(isKnown).Select(recipe => recipe.Id));

    private void ShortenMake(long seconds)
    {
        // The end time is 0 without a make, and must stay so. Shortening by more than the time
        // left simply finishes the make.
        if (Data.MakeTimestamp > 0)
        {
            Data.MakeTimestamp -= seconds;
        }
    }
}
