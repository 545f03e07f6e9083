#include "engine/Program.h"

int main(int count, char** arguments) {
    const Program program{
        .title = "Bath House", .firstScene = "boot", .saveKey = "BathPlayerData", .prepare = {}, .view = {}};
    return program.Run(count, arguments);
}
