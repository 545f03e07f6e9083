// Ends at once with success, without drawing or checking anything.
int main() {}
