namespace Zyrel;

/// <summary>What there was to do in a stage, and how far the player came on the way through it.</summary>
public sealed class StageCardProgress : Component
{
    public Rectangle tasks;
    public Template taskTemplate;

    /// <summary>Its flags are the places from which one may begin again. Without any there is no way to show.</summary>
    public Rectangle way;
    public Template flagTemplate;

    public void Show(StageInfo stage, StageInfo_SaveData? save)
    {
        Clear(tasks);
        var isWon = save is { IsFinishedSuccess: true };
        if (stage.questChain.GetStanding(save?.eventSave.GetDecisiveQuestEvent(), save?.stageStatus == StageSaveStatus.Failed) is { } quest)
        {
            // A wish may outlive its hour.
            var isWish = isWon && !quest.IsSuccess;
            taskTemplate.Make<StageCardLine>(tasks.Object).Show(quest.ExtraText, quest.IsSuccess, quest.IsFail, isWish);
            if (isWish && stage.MissingChanges.Any()) taskTemplate.Make<StageCardLine>(tasks.Object).Add("$<UI-StageCard-Elsewhere>");
        }
        foreach (var task in stage.tasks)
            if (save?.GetToldTaskStatus(task.localTaskID) is { } status and not StageTaskStatus.NotAvailable)
                taskTemplate.Make<StageCardLine>(tasks.Object).Show(task.taskInfo, status == StageTaskStatus.Finished, status == StageTaskStatus.Failed);

        Clear(way);
        way.Object.Active = stage.checkpoints.Length > 0;
        for (var i = 0; i < stage.checkpoints.Length; i++)
        {
            var (place, share) = (stage.checkpoints[i], (i + 1f) / (stage.checkpoints.Length + 1));
            var flag = flagTemplate.Make<StageCardLine>(way.Object);
            flag.Object.Rect!.Anchored = new((share - 0.5f) * way.Width, 0);
            flag.Show(place.checkpointTitle, save?.IsCheckpointUnlocked(place.localCheckpointID) ?? false, isFailed: false);
        }
    }

    private static void Clear(Rectangle place)
    {
        foreach (var line in place.Object.Children) line.Destroy();
    }
}

/// <summary>A few words with a mark that says what has become of them.</summary>
public sealed class StageCardLine : Component
{
    public Text words;
    public Image open;
    public Image done;
    public Image? failed;

    /// <summary>Somebody still wants something, though the hour is over.</summary>
    public Image? wish;

    public void Show(string text, bool isDone, bool isFailed, bool isWish = false)
    {
        words.Words = text;
        done.Enabled = isDone;
        failed?.Enabled = isFailed;
        wish?.Enabled = isWish;
        open.Enabled = !isWish && (failed is not null || !isDone);
    }

    /// <summary>Says more about the line above.</summary>
    public void Add(string text)
    {
        Show(text, isDone: false, isFailed: false);
        open.Enabled = false;
    }
}
