namespace Server.Api;

/// <summary>Tells what came of a deed whose answer got lost.</summary>
[Api("keptanswer")]
public sealed class RecallAnswer(KeyedAnswers answers) : IGameApi
{
    public object Handle(ApiCall call) => new KeptAnswer(answers.Recall(call.UserId, call.Text("api"), call.Text("deed")));
}
